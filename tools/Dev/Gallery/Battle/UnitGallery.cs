namespace Fernreach.Dev.Gallery.Battle;

/// <summary>Moments in the life of a battle unit.</summary>
public static class UnitGallery
{
    private static JxCharacterEntity Hero => JxBattleEntityManager.GetCurrPlayerEntity()!;
    private static JxCharacterEntity Foe => JxBattleDataMgr.SharedInstance.GetEnemyList()[0];

    [Shown(Seconds = 1.05f)]
    public static void Fainting(Game game) => game.FightTrainer().Run(() => Foe.SetCurrHp(0, true, true));

    [Shown(Seconds = 0.4f)]
    public static void FloatingTexts(Game game) =>
        game.FightWild()
            .Pass(1)
            .Run(() =>
            {
                JxFloatingText.CreateHealingText(Hero.Object.Parent, "+12", Hero.GetFloatingTextPos(), 1.2f);
                JxFloatingText.CreateNormalAttackText(Foe.Object.Parent, "-7", Foe.GetFloatingTextPos(), 1.2f);
            });

    [Shown]
    public static void Decoy(Game game) =>
        game.FightWild()
            .Run(() =>
            {
                Hero.CreateNewAvatar(JxCharacterEntity.DollModel, 0, false);
            });

    [Shown(Seconds = 4.4f)]
    public static void MegaEvolution(Game game) =>
        game.FightWild(Sparring.Calderax)
            .Run(() =>
            {
                Foe.m_megaCharInfo = JxCharacterDataMgr.SharedInstance.GetLocalCharacter("rb_monster_calderax_mega");
                Foe.DoMegaEvo();
            });
}
