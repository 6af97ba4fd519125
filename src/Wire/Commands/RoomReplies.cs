using Zelko.VNetSdk.BinaryProtocol;

namespace Zelko.VNetSdk;

// What the server answers to the one who asked.

public sealed class RoomCreateResCmd : UnPacker
{
    public enum Result { ok, full }

    public Result m_result;
    public ushort m_room_id;

    protected override bool PopFields() => PopEnum(out m_result) && PopUInt16(out m_room_id);
}

public sealed class RoomDestroyResCmd : UnPacker
{
    public enum Result { ok }

    public Result m_result;

    protected override bool PopFields() => PopEnum(out m_result);
}

public sealed class RoomJoinResCmd : UnPacker
{
    public enum Result { ok, full, no_exist, gaming, pwd_error }

    public readonly RoomDragListResCmd.RoomInfo m_room_info = new();
    public Result m_result;
    public ushort m_sit_index;

    protected override bool PopFields() => PopEnum(out m_result) && PopUInt16(out m_sit_index) && m_room_info.PopFrom(this);
}

public sealed class RoomLockResCmd : UnPacker
{
    public enum Result { ok, error }

    public Result m_result;
    public string m_key = "";

    protected override bool PopFields() => PopEnum(out m_result) && PopString(out m_key);
}

public sealed class RoomUnlockResCmd : UnPacker
{
    public enum Result { ok, error }

    public Result m_result;
    public string m_key = "";

    protected override bool PopFields() => PopEnum(out m_result) && PopString(out m_key);
}
