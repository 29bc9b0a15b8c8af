namespace Fernreach.Server.World.Npcs;

public sealed record TeamHealed : GameEvent;

/// <summary>Restores all of the player's creatures: free at a nurse's counter, for gold from anywhere with a month card.</summary>
public sealed class Nurse : Feature
{
    private const int AtTheCounter = 1;

    [Handles(ProtocolId.E_PET_RECOVER_1422)]
    private void Heal(CardResumeCS request)
    {
        if (request.costType == AtTheCounter)
        {
            var areaId = Get<Whereabouts>().AreaId;
            Require(
                Tables.Scene.m_NpcList.Exists(npc =>
                    npc.m_type == (int)NpcType.NpcType_Nurse && npc.m_areaId == areaId
                ),
                "There is no nurse here."
            );
        }
        else
        {
            Require(Get<MonthCards>().Has(MonthCardPerk.RemoteRecovery), "Healing from afar needs a pass.");
            Get<Inventory>()
                .Charge(ItemId.E_GOLD, int.Parse(Tables.TypedValue(TypedConstant.RemoteRecoveryGold)!.m_nums));
        }
        foreach (var card in Get<Roster>().All)
            Get<Roster>().Heal(card);
        Player.Raise(new TeamHealed());
        // The main screen redraws the team when it hears the answer.
        Get<Roster>().Flush();
        Reply();
    }
}
