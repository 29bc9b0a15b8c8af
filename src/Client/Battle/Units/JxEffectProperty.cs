namespace Fernreach.Client.Battle.Units;

/// <summary>An effect of one of a unit's moves. It is made once, then switched on and off.</summary>
public class JxEffectProperty
{
    public const string CST_UI_EFFECT_DIR = "Effects/UI/";

    public DirectionType m_direction;
    public SceneObject? m_instance;
    public string m_effectName = "";

    /// <summary>The effect plays while the move is being wound up.</summary>
    public bool m_isPreActions;
    public int m_belongSkillId;
    public Vector3 m_defaultRotation;

    public enum DirectionType
    {
        E_COMMON,
        E_LEFT,
        E_RIGHT,
    }

    /// <summary>Shows either the wind-up effects of a move or its main ones, and hides the others.</summary>
    /// <remarks>Units turn their effect root, so the same effects serve both directions.</remarks>
    public static void ActiveEffList(
        List<JxEffectProperty> list,
        bool active,
        DirectionType direction,
        int skillId,
        bool preEffect = false
    )
    {
        foreach (
            var effect in list.Where(effect => effect.Faces(DirectionType.E_LEFT) && effect.m_belongSkillId == skillId)
        )
            JxUtils.ActiveGameObject(effect.m_instance, effect.m_isPreActions == preEffect);
    }

    public static void ActiveEffListLeft(
        List<JxEffectProperty> list,
        bool active,
        int skillId = 0,
        bool preEffect = false
    ) => ActiveEffList(list, active, DirectionType.E_LEFT, skillId, preEffect);

    public static void ActiveEffListRight(
        List<JxEffectProperty> list,
        bool active,
        int skillId = 0,
        bool preEffect = false
    ) => ActiveEffList(list, active, DirectionType.E_RIGHT, skillId, preEffect);

    [Unused]
    public static void ActiveEffListByName(
        List<JxEffectProperty> list,
        string name,
        bool active,
        DirectionType direction
    ) => Switch(list, active, effect => effect.Faces(direction) && effect.m_effectName.Contains(name));

    [Unused]
    public static void ActiveEffListLeftByName(List<JxEffectProperty> list, string name, bool active) =>
        ActiveEffListByName(list, name, active, DirectionType.E_LEFT);

    [Unused]
    public static void ActiveEffListRightByName(List<JxEffectProperty> list, string name, bool active) =>
        ActiveEffListByName(list, name, active, DirectionType.E_RIGHT);

    [Unused]
    public static void ActivePreEffList(List<JxEffectProperty> list, bool active, DirectionType direction) =>
        Switch(list, active, effect => effect.Faces(direction) && effect.m_isPreActions);

    [Unused]
    public static void ActivePreEffListLeft(List<JxEffectProperty> list, bool active) =>
        ActivePreEffList(list, active, DirectionType.E_LEFT);

    [Unused]
    public static void ActivePreEffListRight(List<JxEffectProperty> list, bool active) =>
        ActivePreEffList(list, active, DirectionType.E_RIGHT);

    /// <summary>Switches off the effects of one move, or all of them.</summary>
    public static void UnactiveEffList(List<JxEffectProperty> list, int? skillId = null) =>
        Switch(list, false, effect => skillId == null || effect.m_belongSkillId == skillId);

    /// <summary>Puts a built-in effect on a widget. An empty object stands in for one that is missing.</summary>
    public static SceneObject CreateUiEffect(SceneObject? parent, string effPath) =>
        JxUtils.CreateGameObject(effPath, parent) ?? new SceneObject(effPath, parent);

    private static void Switch(List<JxEffectProperty> list, bool active, Predicate<JxEffectProperty> match) =>
        list.FindAll(match).ForEach(effect => JxUtils.ActiveGameObject(effect.m_instance, active));

    private bool Faces(DirectionType direction) => m_direction == direction || m_direction == DirectionType.E_COMMON;
}
