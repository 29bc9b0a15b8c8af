namespace Fernreach.Harness.Newcomers;

/// <summary>What a <see cref="Newcomer"/> makes of the screen. It runs inside the client and changes nothing.</summary>
internal static class NewcomerEyes
{
    private const float TiredShare = 0.6f;
    private const float WeakenedShare = 0.75f;
    private const int FewOrbs = 8;
    private const int LevelsWorthASip = 1;

    private static JxMainPlayerController Hero => JxMainPlayerController.SharedInstance!;

    private static List<Card> Team => JxTeamsData.SharedInstance.GetPveTeamCardList();

    private static List<TaskData> Tracked => JxTaskController.GetInstance().GetCityShowAllTask();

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

    /// <summary>The first favour that the tracker lists; 0 for none.</summary>
    public static int Favour(int[] givenUp) =>
        Tracked
            .Find(task =>
                task.Kind == TaskKind.TASK_TYPE_SIDE
                && task.State != TaskState.TASK_STATE_LOCK
                && !givenUp.Contains(task.taskId)
            )
            ?.taskId
        ?? 0;

    /// <summary>The task's place in the tracker, or -1.</summary>
    public static int RowOf(int taskId) => Tracked.FindIndex(task => task.taskId == taskId);

    public static bool IsInGrassOf(int taskId) =>
        Open(taskId) is { conditionArgs2: > 0 } task && Hero.CheckInGrass(task.conditionArgs2);

    public static bool NeedsNurse() =>
        Team.Any(card => card.hp < TiredShare * JxCharacterDataMgr.GetCharacterAbility(card).m_hp);

    /// <summary>The smallest potion that the player has; 0 for none.</summary>
    public static int Potion() =>
        JxItemDataMgr
            .SharedInstance.GetExpPotionList()
            .Find(potion => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(potion.m_id) > 0)
            ?.m_id
        ?? 0;

    /// <summary>The experience in all potions that the player has, and their number.</summary>
    public static (int Exp, int Count) Potions()
    {
        var held = ChallengeRules.ExpPotions.Select(potion =>
            (potion.Exp, Count: JxItemDataMgr.SharedInstance.GetBackpackItemAmount(potion.ItemId))
        );
        return (held.Sum(potion => potion.Exp * potion.Count), held.Sum(potion => potion.Count));
    }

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

    /// <summary>
    /// The row of whoever stands, is not on the field and is marked as the best answer to the opponent, and of these the fittest.
    /// </summary>
    public static int BestToSend() =>
        Replacements()
            .OrderByDescending(row =>
            {
                string[] health = row.Item.m_hpLabel.Text.Split('/');
                var mark = row.Item.m_upDownSprite;
                return (mark.Enabled ? (mark.SpriteName == "arrow_up" ? 2 : 0) : 1)
                    + (float)JxUtils.ParseInt(health[0]) / JxUtils.ParseInt(health[^1]);
            })
            .FirstOrDefault()
            .Index;

    /// <summary>The row of the first who stands and is not on the field.</summary>
    public static int NextToSend() => Replacements().FirstOrDefault().Index;

    private static IEnumerable<(int Index, JxUICharacterItemUsingListItem Item)> Replacements()
    {
        var fighter = JxBattleEntityManager.GetCurrPlayerEntity();
        return Scene
            .FindAll<JxUICharacterItemUsingListItem>()
            .Index()
            .Where(row =>
                JxUtils.ParseInt(row.Item.m_hpLabel.Text.Split('/')[0]) > 0
                && row.Item.m_slotCS.GetItemSerId() != fighter?.m_cardInfo.id
            );
    }

    /// <summary>Whether a move of the fighter's is marked as hitting hard.</summary>
    public static bool HitsHard() => BestFactor() > 1;

    /// <summary>
    /// The place on the command bar of somebody fit who is marked as a good answer to the opponent; failing that, and if the
    /// fighter only hits weakly, of somebody who bears no mark. Else -1.
    /// </summary>
    public static int BetterFighter()
    {
        const float Fit = 0.6f;
        if (JxBattleEntityManager.GetCurrPlayerEntity()?.CanLeaveBattle(false) is { Length: > 0 })
            return -1;
        var team = Scene.FindAll<JxUICharacterBattleSlot>();
        int good = team.FindIndex(slot =>
            IsFit(slot) && slot.m_upDownSprite is { Enabled: true, SpriteName: "arrow_up" }
        );
        return good >= 0 || BestFactor() >= 1
            ? good
            : team.FindIndex(slot => IsFit(slot) && !slot.m_upDownSprite.Enabled);

        static bool IsFit(JxUICharacterBattleSlot slot) =>
            slot.m_state == JxUICharacterBattleSlot.State.E_NORMAL
            && slot.m_owerEntity?.GetHpLeftPercent() > Fit
            && !IsThreatened(slot.m_owerEntity);

        static bool IsThreatened(JxCharacterEntity unit) =>
            Effectiveness.Opponent is { } foe && Effectiveness.OfUnit(foe, unit).Factor > 1;
    }

    private static float BestFactor()
    {
        var unit = JxBattleEntityManager.GetCurrPlayerEntity()!;
        return unit
            .m_activeSkillInfoList.Where(move => !move.IsStatus && move.IsCanBeUsed())
            .Select(move => Effectiveness.Of(move, Effectiveness.Opponent, unit).Factor)
            .DefaultIfEmpty()
            .Max();
    }

    public static int BestMove() => Choose((move, unit) => Effectiveness.Of(move, Effectiveness.Opponent, unit).Factor);

    /// <summary>The strongest move, whatever its element is worth against the opponent.</summary>
    public static int StrongestMove() => Choose((_, _) => 1);

    /// <param name="factor">What a move's power is worth against the opponent.</param>
    private static int Choose(Func<JxSkillInfo, JxCharacterEntity, float> factor)
    {
        var unit = JxBattleEntityManager.GetCurrPlayerEntity()!;
        return unit.m_activeSkillInfoList.Index().MaxBy(entry => Worth(entry.Item)).Index;

        float Worth(JxSkillInfo move) =>
            !move.IsCanBeUsed() || !unit.ChooseSkillIsOk(move, out _)
                ? -1
                : move.m_skillPower
                    * factor(move, unit)
                    * (move.Element == unit.GetElement1() || move.Element == unit.GetElement2() ? 1.5f : 1);
    }

    /// <summary>The place in the bag of the orb to throw now, or -1 to fight. The last few are kept for a weakened creature.</summary>
    public static int OrbToThrow(int taskId)
    {
        if (
            Open(taskId) is not { conditionType: TaskConditions.CatchWild } task
            || JxBattleDataMgr.CurrType != JxInstanceType.E_TYPE_NORMAL
            || (task.conditionArgs != 0 && task.conditionArgs != Effectiveness.Opponent?.m_cardInfo.cardId)
        )
            return -1;
        var orbs = JxBattleBackpackPanel.ListedStacks(BattleUseType.E_PETBALL);
        var weakensFirst =
            orbs.Sum(stack => stack.itemCount) <= FewOrbs && Effectiveness.Opponent?.HpPercent > WeakenedShare;
        return weakensFirst ? -1 : orbs.FindIndex(stack => stack.itemCount > 0);
    }

    /// <summary>The row of a task that is not done yet.</summary>
    private static JxTaskModel? Open(int taskId) =>
        JxTaskController.GetInstance().taskList.FindOfTaskId(taskId)
            is { State: TaskState.TASK_STATE_RUN, IsReached: false } task
            ? JxTaskModel.Of(task)
            : null;
}
