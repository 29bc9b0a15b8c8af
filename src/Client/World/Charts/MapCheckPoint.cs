namespace Fernreach.Client.World.Charts;

/// <summary>An aid for laying out the world map: an object named "label_areaType_enemyId" previews its marker.</summary>
public sealed class MapCheckPoint : Component
{
    public static void CreateAreaItem(SceneObject parent, MapAreaType areaType) =>
        ResourceMgr.CreateUiPrefab<JxMapAreaItem>(JxMapAreaItem.Template, parent).SetIcon(areaType, isOpen: true);

    public static void CreateMythicalAnimalsItem(SceneObject parent, string iconName) =>
        ResourceMgr
            .CreateUiPrefab<JxMapMythicalAnimalsItem>(JxMapMythicalAnimalsItem.Template, parent)
            .SetIcon(iconName, 0);

    public void Refurbish()
    {
        if (Object.Name.Split('_') is not [_, var areaType, var enemyId, ..])
            return;
        Object.DestroyChildren();
        CreateAreaItem(Object, (MapAreaType)JxUtils.ParseInt(areaType));
        if (WildCreature.Of(JxUtils.ParseInt(enemyId)) is { } rare)
            CreateMythicalAnimalsItem(Object, rare.Species.m_modelName);
    }
}
