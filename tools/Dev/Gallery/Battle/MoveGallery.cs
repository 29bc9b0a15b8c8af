namespace Fernreach.Dev.Gallery.Battle;

/// <summary>Moments in the course of a move.</summary>
public static class MoveGallery
{
    [Shown(Seconds = 0.05f)]
    public static void ProjectileInFlight(Game game) =>
        Use(game, SkillId.ShadowBall).WaitFor(() => Scene.Find<JxBullet>()?.Object.LocalPosition.X is > -1 and < 1);

    [Shown(Seconds = 1.3f)]
    public static void StatusTakingHold(Game game) =>
        Use(game, SkillId.Toxic).WaitFor(() => JxBattleDataMgr.SharedInstance.GetEnemyList()[0].HasMajorStatus);

    [Shown(Seconds = 0.6f)]
    public static void Volley(Game game) =>
        Use(game, SkillId.BulletSeed)
            .Run(() => JxBattleEntityManager.GetCurrPlayerEntity()!.SetCurrCharacteristicId(Characteristic.SkillLink))
            .Run(() => JxBattleDataMgr.SharedInstance.GetEnemyList()[0].SetDefaultHp(200))
            .WaitFor(() => JxBattleDataMgr.SharedInstance.GetEnemyList()[0].InjuryList.Count > 0);

    private static Game Use(Game game, SkillId id) =>
        game.FightWild()
            .Run(() =>
            {
                var hero = JxBattleEntityManager.GetCurrPlayerEntity()!;
                var move = JxSkillDataMgr.SharedInstance.CreateSkillInfo((int)id)!;
                move.m_modeList.Add((int)MoveMode.E_MUST_HIT);
                hero.m_activeSkillInfoList[0] = move;
                hero.SetBattleActionInfo(JxBattleActionType.USE_SKILL, move);
            });
}
