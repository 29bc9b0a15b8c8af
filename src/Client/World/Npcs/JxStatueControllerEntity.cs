/*
 * Raises monuments from a list of records and dresses the player figure on each. CreateStatue is
 * the entry: it runs InitStatueInfo on the statues that stand already, or creates the monuments
 * and then does the same for each new one. The list of standing statues lives in the scene's data
 * manager, which is how a later call finds them. Likes come through the base class and end in
 * ShowLike.
 */
namespace Fernreach.Client.World.Npcs;

/// <summary>A statue that is raised on a pedestal.</summary>
public sealed class JxStatueControllerEntity : JxStatueBase
{
    private SceneObject? statueDi;
    private SceneObject? PointEffect;

    /// <summary>Builds the scene's statues, or dresses those that stand already as the new records say.</summary>
    public static void CreateStatue(List<StatueInfo> records)
    {
        if (JxSceneMgr.Instance == null || JxSceneDataMgr.SharedInstance.GetCurrentAreaInfo() == null)
            return;
        var standing = JxSceneDataMgr.SharedInstance.Temps;
        // The first entry decides for the whole list; an empty list gives null and leads to
        // building.
        if (standing.FirstOrDefault() != null)
        {
            // Statues and records are paired by position, so the order of the records decides who
            // stands where.
            foreach (var (statue, record) in standing.Zip(records))
                statue.InitStatueInfo(record, null);
            return;
        }
        standing.Clear();
        foreach (var record in records)
        {
            // A monument that cannot be created ends the loop, while those already raised stay.
            if (ResourceMgr.CreateBuiltIn("Prefabs/StatueDi/StatueObj") is not { } monument)
                return;
            Placement.Of(record).Apply(monument, null);
            standing.Add(monument.Child("StatueEntity/Player").Add<JxStatueControllerEntity>());
            standing[^1].InitStatueInfo(record, monument.Child("statueDi"));
        }
    }

    public void InitStatueInfo(StatueInfo? record, SceneObject? pedestal)
    {
        if (record?.playerSceneInfo is not { } player)
            return;
        (m_data, m_playerInfo) = (record, player);
        // Only the first call brings a pedestal. Later ones pass null, and the one held is kept
        // for the effect.
        statueDi ??= pedestal;
        GetNameController?.ChangeTitle(record.titleId);
        CreateAvatar(player.modelName ?? "", 0, false);
        if (player.followingPetId > 0)
            ChangeFollowPet(player.followingPetId);
        if (player.mountingPetId == 0)
            return;
        if (
            JxPersonalityDataMgr.SharedInstance.MountLocalInfos.Find(row => row.m_mountId == player.mountingPetId) is
            { } mount
        )
            Ride(mount.m_petId, false);
        else
            Log.Error($"There is no mount {player.mountingPetId}");
    }

    protected override void ShowLike()
    {
        // Removes the effect of the last like, so that they do not pile up on the pedestal.
        PointEffect.OrNull()?.Destroy();
        PointEffect = MapObjects.Create($"{MapObjects.EffectFolder}RB_Eff_CommonEff_StatueLike", statueDi);
    }
}
