namespace Fernreach.Client.World.Charts;

/// <summary>An aid for laying out the world map: an object named "label_areaType_enemyId" previews its marker.</summary>
public sealed class MapCheckPoint : Component
{
    public void Refurbish()
    {
        if (Object.Name.Split('_') is not [_, var areaType, var enemyId, ..])
            return;
        Object.DestroyChildren();
        ResourceMgr
            .CreateUiPrefab<JxMapAreaItem>(JxMapAreaItem.Template, Object)
            .SetIcon((MapAreaType)JxUtils.ParseInt(areaType), isOpen: true);
        if (WildCreature.Of(JxUtils.ParseInt(enemyId)) is { } rare)
            ResourceMgr
                .CreateUiPrefab<JxMapMythicalAnimalsItem>(JxMapMythicalAnimalsItem.Template, Object)
                .SetIcon(rare.Species.m_modelName, 0);
    }
}
