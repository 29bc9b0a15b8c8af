/*
 * Turns a launch record into the values that the base class's Show displays, adding up the power
 * of the same first six cards that get a slot.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>One side of the versus flash, filled from the launch record.</summary>
public class CombatFightShowInfo(SceneObject panel) : FightShowInfo(panel)
{
    public void SetRuleInfo(JxInstanceItem.EntityMode info, bool self)
    {
        // The player's own side never counts as an NPC's, even in an NPC battle.
        bool isNpc = !self && JxBattleDataMgr.CurrType == JxInstanceType.E_TYPE_NPC;
        long power = info
            .v_Cards.Take(TeamSize)
            .Sum(card => JxCharacterDataMgr.SharedInstance.GetPetPowerNum(card, isNpc));
        Show(info.v_Name, info.v_Level == 0 ? "??" : $"{info.v_Level}", power, info.v_EntityMode, info.v_Cards, self);
    }
}
