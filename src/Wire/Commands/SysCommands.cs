using Zelko.VNetSdk.BinaryProtocol;

namespace Zelko.VNetSdk;

/// <summary>A packet of the system protocol being written.</summary>
public class SysCmd(CMD cmd) : Packer
{
    public Packet? MakePacket() => MakePacket(PROTOCOLS.sys, cmd);
}

public sealed class SysHeartbeatCmd : SysCmd
{
    public SysHeartbeatCmd(int pingMs) : base(CMD.sys_heartbeat) => PushNumbers(pingMs);
}

public sealed class SysHeartbeatResCmd : UnPacker
{
    /// <summary>Unix milliseconds.</summary>
    public ulong m_server_time;

    protected override bool PopFields() => PopUInt64(out m_server_time);
}

public sealed class SysLoginCmd : SysCmd
{
    public SysLoginCmd(string account, string password, string nickname) : base(CMD.sys_login)
    {
        PushString(account);
        PushString(password);
        PushString(nickname);
    }
}

public sealed class SysLoginResCmd : UnPacker
{
    public enum Result { ok, error_pwd }

    public Result m_result;
    public ushort m_user_id;
    public string m_nickname = "";

    protected override bool PopFields() => PopEnum(out m_result) && PopUInt16(out m_user_id) && PopString(out m_nickname);
}
