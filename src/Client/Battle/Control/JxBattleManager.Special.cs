/*
 * Passes fishing, mythical, guild and trial opponents on to FightInTheOpen or
 * JxInstanceItem.GoBattle.
 */
namespace Fernreach.Client.Battle.Control;

// Ways into battles that no place of the world leads to yet.
public partial class JxBattleManager
{
    public static void OnFishingRB(Enemy enemy)
    {
        if (m_self == null || !CheckTeam())
            return;
        // Set before the fight opens, because the choice of map and entrance reads it.
        m_self.m_isFishing = true;
        FightInTheOpen(enemy, isMythical: false);
    }

    [Unused]
    public static void OnMythicalBattle(Enemy enemy) => FightInTheOpen(enemy, isMythical: true);

    [Unused]
    public static void OnGulidWarBattle(Enemy enemy) => FightInTheOpen(enemy, isMythical: true);

    public static void OnMythicalAnimalTrialBattle(DogzTrialStartBattleSC trial) => JxInstanceItem.GoBattle(trial);
}
