namespace Fernreach.Server.Creatures.Catching;

/// <summary>Tells the client who of the wild creatures around the player is not about at this hour and in this weather.</summary>
public sealed class AwayCreatures : Feature
{
    [Listens]
    private void Change(SkiesChanged _) => Send();

    [Listens]
    private void Show(SceneSent _) => Send();

    private void Send()
    {
        int areaId = Get<Whereabouts>().AreaId;
        var patches = Tables.Scene.m_GrassInfoList.FindAll(patch => patch.m_belongCheckPoint == areaId);
        var about = patches.SelectMany(Get<Wildlife>().Odds).Select(entry => entry.Wild).ToHashSet();
        var message = new DisappearSC();
        message.petIds.AddRange(
            Tables
                .Scene.m_AppearPetList.Where(wild =>
                    !about.Contains(wild) && patches.Exists(patch => wild.m_grassId.Contains(patch.m_grassId))
                )
                .Select(wild => wild.m_id)
        );
        Push(ProtocolId.E_INSCENSE_DIS_APPEAR_1468, message);
    }
}
