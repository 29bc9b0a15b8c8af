namespace Fernreach.Harness.Newcomers;

/// <summary>What a <see cref="Newcomer"/> makes of the screen. It runs inside the client and changes nothing.</summary>
internal static class NewcomerEyes
{
    private const float TiredShare = 0.6f;
    private const float WeakenedShare = 0.75f;
    private const int FewOrbs = 8;
    private const int LevelsWorthASip = 2;

    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;

    private static List<Card> Team => JxTeamsData.SharedInstance.GetPveTeamCardList();

    private static JxTaskModel? OpenTask =>
        JxTaskController.GetInstance().GetMainTask() is { IsReached: false } task ? JxTaskModel.Of(task) : null;

    public static (string Path, string Caption, float X, float Y)[] Tappables() =>
        [
            .. ScreenQuery
                .Tappables()
                .Select(tap =>
                    (
                        tap.Box.Object.Path.Replace("(Clone)", ""),
                        tap.Box.GetInChildren<Label>()?.Text ?? "",
                        tap.Point.X,
                        tap.Point.Y
                    )
                ),
        ];

    public static bool HasCaught() =>
        JxCharacterDataMgr.SharedInstance.GetPbCharacterList().Count > 1 && !JxBattleManager.IsInBattleScene();

    public static bool IsStanding() => Hero.CheckState(CharacterState.IDLE) && !HttpMgr.IsBusy;

    public static bool IsInTaskGrass() =>
        OpenTask is { conditionArgs2: > 0 } task && Hero.CheckInGrass(task.conditionArgs2);

    public static bool NeedsNurse() =>
        Team.Any(card => card.hp < TiredShare * JxCharacterDataMgr.GetCharacterAbility(card).m_hp);

    /// <summary>The smallest potion that the player has; 0 for none.</summary>
    public static int Potion() =>
        JxItemDataMgr
            .SharedInstance.GetExpPotionList()
            .Find(potion => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(potion.m_id) > 0)
            ?.m_id
        ?? 0;

    /// <summary>The place in the team, from 1, of the first creature that lags behind its keeper; 0 for none.</summary>
    public static int PlaceToFeed() =>
        Potion() == 0 ? 0 : Team.FindIndex(card => card.level + LevelsWorthASip <= JxPlayer.sharedInstance.GetLv()) + 1;

    public static int PlaceToEvolve() => Team.FindIndex(new JxCharacterRedPointDataMgr().CheckCanEvolution) + 1;

    public static bool IsAskedForCommand() =>
        JxBattleEntityManager.GetInstance() is { m_isInSelectingSkill: true }
        && JxBattleBottomRightBarPanel.m_staIsShown
        && JxTutorialMgr.m_isTutorialIdle;

    /// <summary>In a duel, the side that has felled a creature may switch too.</summary>
    public static bool IsSwitchOptional() =>
        JxBattleDataMgr.SharedInstance.IsRealPvp() && JxBattleEntityManager.GetCurrPlayerEntity()?.IsDead() == false;

    public static int FirstStanding() =>
        Scene.FindAll<JxUICharacterItemUsingListItem>().FindIndex(row => !row.m_hpLabel.Text.StartsWith("0/"));

    public static int BestMove()
    {
        var unit = JxBattleEntityManager.GetCurrPlayerEntity()!;
        return unit.m_activeSkillInfoList.Index().MaxBy(entry => Worth(entry.Item)).Index;

        float Worth(JxSkillInfo move) =>
            !move.IsCanBeUsed() || !unit.ChooseSkillIsOk(move, out _)
                ? -1
                : move.m_skillPower
                    * Effectiveness.Of(move, Effectiveness.Opponent, unit).Factor
                    * (move.Element == unit.GetElement1() || move.Element == unit.GetElement2() ? 1.5f : 1);
    }

    /// <summary>The place in the bag of the orb to throw now, or -1 to fight. The last few are kept for a weakened creature.</summary>
    public static int OrbToThrow()
    {
        if (
            OpenTask?.conditionType != TaskConditions.CatchWild
            || JxBattleDataMgr.CurrType != JxInstanceType.E_TYPE_NORMAL
        )
            return -1;
        var orbs = JxBattleBackpackPanel.ListedStacks(BattleUseType.E_PETBALL);
        var weakensFirst =
            orbs.Sum(stack => stack.itemCount) <= FewOrbs && Effectiveness.Opponent?.HpPercent > WeakenedShare;
        return weakensFirst ? -1 : orbs.FindLastIndex(stack => stack.itemCount > 0);
    }
}
