/*
 * Handles the player's request to leave a battle. PreDoEscape either refuses it with a message,
 * asks whether to give up, or rolls for an escape. A confirmed question comes back through
 * GiveUpIfRunning, which checks the battle again before it ends it. TryToEscape settles the
 * outcome at once but applies it only after a locked pause, through DoEscapeSucc or
 * DoEscapeFailed.
 */
using static Fernreach.Client.Battle.Control.JxInstanceType;

namespace Fernreach.Client.Battle.Control;

public partial class JxBattleEntityManager
{
    private const float EscapeSeconds = 1.5f;
    /// <summary>
    /// Odds from here up skip the roll. Speeds of 100 and 100 on attempt 1 give 128 + 30 = 158, or
    /// about 62%; 200 against 100 gives at least 256, which is certain.
    /// </summary>
    private const float SureEscape = 255;

    /// <summary>Nobody runs from a challenge: leaving it loses it.</summary>
    public static bool IsEscapeDefeat =>
        JxBattleDataMgr.CurrType
            is E_TYPE_NPC
                or E_PVP
                or E_CHAMPION
                or E_TYPE_MYTHICAL
                or E_TYPE_GUILD
                or E_DAY_BOSS
                or E_GOLD
                or E_EXP;

    /// <summary>The chance to get away, in 255ths: about half at equal speeds, and better with every attempt.</summary>
    public static float EscapeOdds(int speed, int enemySpeed, int attempt) =>
        speed * 128f / Math.Max(1, enemySpeed) + attempt * 30;

    private static bool IsLiveDuel => Battle.m_type is E_REAL_PVP or E_FairBattle;

    /// <summary>
    /// The live duel is tested first, so auto-play and the selection phase do not keep a player
    /// from giving one up.
    /// </summary>
    private void PreDoEscape(int escapeTime)
    {
        if (IsLiveDuel)
        {
            if (JxBattleDataMgr.GetBattleStarted())
                AskToGiveUp();
            else
                JxPopupWindow.ShowText("BATTLE_TIP_019");
        }
        else if (JxBattleDataMgr.GetIsAutoPlay())
            JxPopupWindow.ShowText("BATTLE_TIP_006");
        else if (!m_isInSelectingSkill || m_staCurrEnemyEntity?.m_battleState == JxEntityBattleState.E_BE_CATCHING)
            JxPopupWindow.ShowText("BATTLE_TIP_007");
        else if (IsEscapeDefeat)
            AskToGiveUp();
        else if (!Store.m_isEscapeBattle && m_staCurrHeroEntity is { } hero)
            TryToEscape(hero, escapeTime);
    }

    /// <summary>
    /// The callback is also the key by which HaltNetworkedBattle withdraws this question, so both
    /// must name the same method.
    /// </summary>
    private void AskToGiveUp() =>
        JxQueryWindow.Ask(
            "BATTLE_GIVE_UP",
            Localization.Get(
                Battle.m_type == E_EXP ? "BATTLE_GIVE_UP_PAID"
                : Battle.IsFriendly ? "BATTLE_GIVE_UP_FRIENDLY"
                : "BATTLE_GIVE_UP_ASK"
            ),
            GiveUpIfRunning
        );

    /// <summary>A live battle goes on behind the question, and may be over when it is answered.</summary>
    private void GiveUpIfRunning()
    {
        // Unity's destroyed objects compare equal to null, and the answer may arrive after this
        // one is gone.
        if (this == null || JxBattleDataMgr.GetBattleFinished())
            return;
        if (IsLiveDuel)
            Surrender();
        else
            DoBattleFailed();
    }

    private void Surrender()
    {
        // No command announces the surrender here; the connection is closed and the local routines
        // are halted.
        MatchCases.HasGivenUp = true;
        TcpLcMgr.CloseNetwork();
        HaltNetworkedBattle();
        if (Battle.m_isPrivatePvp)
            Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
        else
            Object.GetOrAdd<ResultWait>();
    }

    private void TryToEscape(JxCharacterEntity hero, int attempt)
    {
        // PreDoEscape demands this flag, so lowering it blocks a second attempt during the pause.
        m_isInSelectingSkill = false;
        // A missing enemy counts as speed 0, which EscapeOdds raises to 1 before dividing.
        float odds = EscapeOdds(hero.GetSpeed(), m_staCurrEnemyEntity?.GetSpeed() ?? 0, attempt);
        bool isFastEnough = odds >= SureEscape || Rng.Range(0, SureEscape) < odds;
        // The equipment stands outside the brackets, so it beats both a failed roll and Ingrain,
        // while Ingrain holds even a hero with certain odds.
        bool escapes =
            (isFastEnough && !hero.Has(BuffType.Ingrain))
            || hero.GetEquipmentType() == EquipmentType.E_ESCAPE_MUST_SUCC;
        JxLockScreenWindow.Create(EscapeSeconds);
        BattleTips.Show(escapes ? "BATTLE_DLG_027" : "BATTLE_DLG_028");
        if (escapes)
        {
            StopAllBattleCoroutines();
            Store.m_isEscapeBattle = true;
            CallLater(DoEscapeSucc, EscapeSeconds);
        }
        else
            CallLater(DoEscapeFailed, EscapeSeconds);
    }

    private void DoEscapeSucc()
    {
        StopAllBattleCoroutines();
        Store.m_isEscapeBattle = true;
        BattleLog.End("fled");

        // The reply to the report closes the scene.
        if (!JxBattleUICtrl.InterruptNetworkProc())
            Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);
    }

    private void DoEscapeFailed()
    {
        // A failed attempt costs the turn: the side's command becomes DO_NOTHING with no actor.
        PlayerSkipThisTurn();
        Store.GetSelfPlayerEntity()?.SetBattleCmdInfo(JxBattleActionType.DO_NOTHING, 0, null);
        HideSkillPanel();
    }
}
