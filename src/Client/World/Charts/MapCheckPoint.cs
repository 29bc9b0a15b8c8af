/*
 * Rebuilds the preview below an object from the numbers in its name. Refurbish makes the area
 * marker, then looks up the enemy and its species in the character list, which is read on first
 * use and shared by all instances.
 */
namespace Fernreach.Client.World.Charts;

/// <summary>An aid for laying out the world map: an object named "label_areaType_enemyId" previews its marker.</summary>
[Unused]
public sealed class MapCheckPoint : Component
{
    private static JxLocalCharacterList? mCharacterList;

    /// <summary>Its own copy, since markers are laid out while no game runs.</summary>
    public static JxLocalCharacterList CharacterList
    {
        get
        {
            if (mCharacterList != null)
                return mCharacterList;
            mCharacterList = JxFileUtils.ReadPbFile(TableFiles.Pets);
            // Runs only along with the first read, since later calls return the cached list above.
            JxAtlasResMgr.SharedInstance.LoadAllAtlasRes();
            return mCharacterList;
        }
    }

    public static JxLocalCharacterInfo? GetCharacterInfo(int petId) =>
        CharacterList.m_characterList.Find(row => row.m_id == petId);

    public static JxLocalEnemyInfo? GetEnemyInfo(int enemyId) =>
        CharacterList.m_enemyList.Find(row => row.m_id == enemyId);

    public static void CreateAreaItem(SceneObject parent, MapAreaType areaType) =>
        ResourceMgr.CreateUiPrefab<JxMapAreaItem>(JxMapAreaItem.Template, parent).SetIcon(areaType, isOpen: true);

    public static void CreateMythicalAnimalsItem(SceneObject parent, string iconName) =>
        ResourceMgr
            .CreateUiPrefab<JxMapMythicalAnimalsItem>(JxMapMythicalAnimalsItem.Template, parent)
            .SetIcon(iconName, 0);

    public void Refurbish()
    {
        // "a_2_15" gives area type 2 and enemy 15, and further parts are ignored. With fewer than
        // three parts the existing children stay.
        if (Object.Name.Split('_') is not [_, var areaType, var enemyId, ..])
            return;
        // Clears the previous preview, so that repeated calls do not pile up markers.
        Object.DestroyChildren();
        CreateAreaItem(Object, (MapAreaType)JxUtils.ParseInt(areaType));
        // The enemy row leads to its species, whose model name is the icon. If either is missing,
        // only the area marker appears.
        if (GetEnemyInfo(JxUtils.ParseInt(enemyId)) is { } enemy && GetCharacterInfo(enemy.m_petId) is { } species)
            CreateMythicalAnimalsItem(Object, species.m_modelName);
    }
}
