namespace Zelko;

// Places for a subclass to aim for the player or to announce attacks; the base scene does neither.
public partial class iGameSceneBase
{
    protected kAssistAimState m_AssistAimState;
    protected CCharBase? m_AssistTarget;
    protected SceneNode? m_AssistBone;
    protected float m_fAssistClosest;
    protected Vector2 m_v2AssistAimLastPos;
    protected float m_fAssistAimCount;
    protected float m_fAssistAimRate;

    public bool IsAssistAim() => m_AssistAimState != kAssistAimState.None;

    public virtual void AssistAim_Start(float fDelay) { }

    public virtual void AssistAim_Stop() { }

    public virtual void UpdateAssistAim(float deltaTime) { }

    public virtual void SendAttack(int nAttackerUID, int nDefenderUID, int nSkillID) { }

    public virtual void OnAttackMsg(int nAttackerUID, int nDefenderUID, int nSkillID) { }
}
