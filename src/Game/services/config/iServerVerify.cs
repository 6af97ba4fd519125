namespace Zelko;

/// <summary>Holds the operator's configuration of the game, which answers with empty defaults until a document has been read.</summary>
public sealed partial class iServerVerify : Component
{
    readonly CServerConfigInfo m_ServerConfigInfo = new();

    public static iServerVerify GetInstance() => Singles.OnNode<iServerVerify>("_ServerVerify");

    public CServerConfigInfo GetServerConfigInfo() => m_ServerConfigInfo;
}
