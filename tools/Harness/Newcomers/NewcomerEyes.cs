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

    /// <summary>The row of the best answer to the opponent among those who stand and are not on the field. Somebody fit counts for more.</summary>
    public static int BestToSend() =>
        Replacements()
            .OrderByDescending(row =>
                JxBattleDataMgr
                    .SharedInstance.GetHeroesList()
                    .Find(unit => unit.m_cardInfo.id == row.Item.m_slotCS.GetItemSerId())
                    is { } unit
                    ? Match(unit) * (0.3f + unit.HpPercent)
                    : 0
            )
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

    /// <summary>
    /// The place in the bag of the best tonic for the fighter, or -1 if there is none or the fighter is not worth it: fit enough, about to win,
    /// or weak against the opponent.
    /// </summary>
    public static int TonicToGive()
    {
        const float Hurt = 0.4f,
            NearlyBeaten = 0.3f;
        if (
            JxBattleEntityManager.GetCurrPlayerEntity() is not { HpPercent: < Hurt } fighter
            || Effectiveness.Opponent is not { HpPercent: > NearlyBeaten }
            || BestFactor() < 1
        )
            return -1;
        var (place, stack) = JxBattleBackpackPanel
            .ListedStacks(BattleUseType.E_HP_PP)
            .Index()
            .Where(entry => Heals(entry.Item) > 0)
            .OrderByDescending(entry => Math.Min(Heals(entry.Item), fighter.GetDefaultHp() - fighter.GetCurrHp()))
            .ThenBy(entry => Heals(entry.Item))
            .FirstOrDefault();
        return stack == null ? -1 : place;

        float Heals(ItemMsg stack) =>
            JxItemDataMgr.SharedInstance.GetLocalItemInfo(stack.itemId)?.m_medicineEffectInfo is not { } effect ? 0
            : effect.m_hpCoverType == (int)HpCoverType.E_STATIC ? effect.m_hpCoverVal
            : effect.m_hpCoverVal / 100f * fighter.GetDefaultHp();
    }

    /// <summary>Whom a tonic in the hand is meant for.</summary>
    public static int RowOfFighter() =>
        Scene
            .FindAll<JxUICharacterItemUsingListItem>()
            .FindIndex(item =>
                item.m_slotCS.GetItemSerId() == JxBattleEntityManager.GetCurrPlayerEntity()?.m_cardInfo.id
            );

    /// <summary>Whether it is plain that the fighter should stay: it hits hard, and is not hit so.</summary>
    public static bool IsWellMatched() =>
        BestFactor() > 1
        && Effectiveness.Opponent is { } foe
        && Effectiveness.OfUnit(foe, JxBattleEntityManager.GetCurrPlayerEntity()).Factor <= 1;

    /// <summary>
    /// The place on the command bar of somebody fit who is so much better an answer to the opponent that it is worth the blow which a
    /// switch costs; else -1.
    /// </summary>
    public static int BetterFighter()
    {
        const float Fit = 0.5f,
            WorthABlow = 1.8f;
        var fighter = JxBattleEntityManager.GetCurrPlayerEntity();
        if (fighter is null || fighter.CanLeaveBattle(false) is { Length: > 0 })
            return -1;
        return Scene
            .FindAll<JxUICharacterBattleSlot>()
            .Index()
            .Where(entry =>
                entry.Item.m_state == JxUICharacterBattleSlot.State.E_NORMAL
                && entry.Item.m_owerEntity is { } unit
                && unit.HpPercent > Fit
                && Match(unit) > WorthABlow * Match(fighter)
            )
            .OrderByDescending(entry => Match(entry.Item.m_owerEntity!))
            .Select(entry => entry.Index)
            .FirstOrDefault(-1);
    }

    /// <summary>How much harder a creature hits the opponent than it is hit, by the elements of both, and the power of its moves.</summary>
    private static float Match(JxCharacterEntity unit)
    {
        var foe = Effectiveness.Opponent;
        float blow = unit
            .m_activeSkillInfoList.Where(move => !move.IsStatus && move.IsCanBeUsed())
            .Select(move => Power(move, unit) * Effectiveness.Of(move, foe, unit).Factor)
            .DefaultIfEmpty()
            .Max();
        return foe is null ? blow : blow / Math.Max(Effectiveness.OfUnit(foe, unit).Factor, 0.25f);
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
            !move.IsCanBeUsed() || !unit.ChooseSkillIsOk(move, out _) ? -1 : Power(move, unit) * factor(move, unit);
    }

    /// <summary>Moves of one's own element are stronger.</summary>
    private static float Power(JxSkillInfo move, JxCharacterEntity unit) =>
        move.m_skillPower * (move.Element == unit.GetElement1() || move.Element == unit.GetElement2() ? 1.5f : 1);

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
