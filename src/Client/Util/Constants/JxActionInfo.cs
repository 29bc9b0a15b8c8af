namespace Fernreach.Client.Util.Constants;

/// <summary>A scripted action made of steps.</summary>
public class JxActionInfo
{
    public int m_actionId;
    public Type m_type;
    public List<Step> m_stepList = [];

    public enum Type
    {
        NORMAL_ATTACK,
        NORMAL_SKILL,
        SUPER_SKILL,
        MULTY_SKILL,
        PASSIVE_SKILL,
    }

    public class Step
    {
        public int m_step = 1;
        public string? m_animationName;
        public float m_animationLength;
        public bool m_animationIsLoop;
        public bool m_needMove;
        public Vector3 m_targetPos;
        public float m_moveSpeed;
        public float m_moveAlpha;
        public int bulletId;
    }
}
