namespace Fernreach.Client.Battle.Hud;

/// <summary>Remembers which move button is highlighted while its target is being chosen.</summary>
public static class SkillSelectEffectMgr
{
    private static SceneObject? m_LastSelectObj;

    public static void F_SetSelectObj(SceneObject selectObj) => m_LastSelectObj = selectObj;

    public static void F_SetLastSelectVisible(bool visible) => JxUtils.ActiveGameObject(m_LastSelectObj, visible);
}
