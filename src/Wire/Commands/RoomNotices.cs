using Zelko.VNetSdk.BinaryProtocol;

namespace Zelko.VNetSdk;

// What the server tells the members of a room.

public sealed class RoomDestroyNotifyCmd : UnPacker;

/// <summary>A notice that begins with the user who did it, or to whom it happened.</summary>
public abstract class RoomUserNotice : UnPacker
{
    public ushort m_user_id;

    protected override bool PopFields() => PopUInt16(out m_user_id);
}

public sealed class RoomLeaveNotifyCmd : RoomUserNotice;

public sealed class RoomKickUserNotifyCmd : RoomUserNotice;

public sealed class RoomStartNotifyCmd : RoomUserNotice;

/// <summary>Names the new master.</summary>
public sealed class RoomCreaterChangeNotifyCmd : RoomUserNotice;

public sealed class RoomJoinNotifyCmd : RoomUserNotice
{
    public string m_nickname = "";
    public ushort m_sit_index;

    protected override bool PopFields() => base.PopFields() && PopString(out m_nickname) && PopUInt16(out m_sit_index);
}

public sealed class RoomRenameNotifyCmd : RoomUserNotice
{
    public string m_room_name = "";

    protected override bool PopFields() => base.PopFields() && PopString(out m_room_name);
}

public sealed class RoomCommentChangeNotifyCmd : RoomUserNotice
{
    public string m_comment = "";

    protected override bool PopFields() => base.PopFields() && PopString(out m_comment);
}

public sealed class RoomMsgNotifyCmd : RoomUserNotice
{
    public TypedObject m_message = new();

    protected override bool PopFields() => base.PopFields() && PopObject(ref m_message);
}

/// <summary>A notice of a value that a user has set under a key.</summary>
public abstract class RoomValueNotice : RoomUserNotice
{
    public ushort m_key;
    public TypedObject m_value = new();

    protected override bool PopFields() => base.PopFields() && PopUInt16(out m_key) && PopObject(ref m_value);
}

public sealed class RoomVarNotifyCmd : RoomValueNotice;

public sealed class RoomUserVarNotifyCmd : RoomValueNotice;

public sealed class RoomUserStatusNotifyCmd : RoomValueNotice;
