/*
 * Plain data without behaviour: an action carries a list of steps, which starts empty rather than
 * null.
 */
namespace Fernreach.Client.Util.Constants;

/// <summary>A scripted action made of steps.</summary>
public class JxActionInfo
{
    [Unused]
    public int m_actionId;

    [Unused]
    public Type m_type;
    public List<Step> m_stepList = [];

    /// <summary>
    /// Members count up from 0, so NORMAL_ATTACK is 0 and PASSIVE_SKILL is 4; one inserted in
    /// between shifts those after it.
    /// </summary>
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
        /// <summary>
        /// A new step starts at 1, not at an int's usual 0.
        /// </summary>
        public int m_step = 1;

        [Unused]
        public string? m_animationName;

        [Unused]
        public float m_animationLength;

        [Unused]
        public bool m_animationIsLoop;

        [Unused]
        public bool m_needMove;

        [Unused]
        public Vector3 m_targetPos;

        [Unused]
        public float m_moveSpeed;

        [Unused]
        public float m_moveAlpha;

        [Unused]
        public int bulletId;
    }
}
