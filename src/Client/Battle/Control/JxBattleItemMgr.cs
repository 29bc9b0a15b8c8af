/*
 * Takes the item chosen in the battle bag from the slot to its effect. PreUsingItem sends medicine
 * to the character window and balls to ChooseBall, which refuses, asks or goes straight on to the
 * throw. UsingPetball then sends the catch request, and NetworkProc either passes the reply to
 * JxBattleEntityManager or gives the turn back. The chosen item and ball id are kept in fields
 * because the question and the reply come back later.
 */
namespace Fernreach.Client.Battle.Control;

/// <summary>Acts on the item picked in the battle bag: asks whom to use it on, or throws it.</summary>
public class JxBattleItemMgr : Component
{
    /// <summary>Never fails, and is rare enough to ask before it is thrown.</summary>
    private const int SureBall = 100200004;

    // A ball that is made for one species only.
    private const int StoryBall = 100200005,
        StoryBallSpecies = 170100013;

    /// <summary>
    /// The confirm callback takes no argument, so the ball waits here. ChooseBall must set it
    /// before DoUsingPetball runs.
    /// </summary>
    private JxLocalItemInfo? m_currItem;
    private PetBallId m_currUsePetBallId;

    private static bool IsOfferedCatch =>
        JxBattleDataMgr.Battle is { m_type: JxInstanceType.E_TYPE_NORMAL, m_isCanCatch: true };

    /// <summary>A wild creature has come, and the player may be here to catch it.</summary>
    public static void TellIfNoRoom()
    {
        if (IsOfferedCatch && !JxCharacterDataMgr.SharedInstance.HasRoom)
            JxPopupWindow.ShowText("BATTLE_NO_ROOM");
    }

    /// <summary>
    /// Refusals come before the question, so the player is not asked about a throw that cannot
    /// happen. With no enemy on the field the species compares as null, which differs from
    /// StoryBallSpecies, so the story ball is refused then too.
    /// </summary>
    private void ChooseBall(JxLocalItemInfo ball)
    {
        m_currItem = ball;
        if (!IsOfferedCatch)
            JxPopupWindow.ShowText("BATTLE_TIP_008");
        else if (
            ball.m_id == StoryBall
            && JxBattleEntityManager.GetCurrEnemyEntity()?.m_cardInfo.cardId != StoryBallSpecies
        )
            JxPopupWindow.ShowText("BATTLE_TIP_0014");
        else if (ball.m_id == SureBall)
            JxQueryWindow.Ask("DO_THROW", JxLocalization.Get("BATTLE_TIP_0015"), DoUsingPetball);
        else
            DoUsingPetball();
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<JxUIBattleUsingItemSlot>(JxMacro.CST_BATTLE_PRE_USING_ITEM, PreUsingItem);
        this.WhileEnabled.AddReplies(NetworkProc);
    }

    private void PreUsingItem(JxUIBattleUsingItemSlot slot)
    {
        if (slot.m_itemData is not { m_localItem: { } item } data)
            return;
        // Items of any other use type are ignored here.
        if ((BattleUseType)item.m_useType is BattleUseType.E_HP_PP or BattleUseType.E_STATUS)
            JxUICharacterUseItemWindow.Create(JxBattleDataMgr.SharedInstance.GetHeroesList(), data);
        else if (item.m_useType == (int)BattleUseType.E_PETBALL)
            ChooseBall(item);
    }

    private void DoUsingPetball() => StartRoutine(UsingPetball(m_currItem!));

    private IEnumerator UsingPetball(JxLocalItemInfo ball)
    {
        Messenger.Broadcast(JxMacro.CST_BATTLE_HIDE_SKILL_PANEL);
        JxLockScreenWindow.Create(20);
        BattleTips.Show("BATTLE_DLG_022", JxPlayer.sharedInstance.GetName(), ball.m_name);
        yield return Wait.Seconds(1.5f);

        // Read after the pause, so the request carries the health and statuses the target has at
        // the moment of sending.
        if (JxBattleEntityManager.GetCurrEnemyEntity() is not { } target)
            yield break;
        // The species of a touched grass creature goes before that of the unit on the field. Ways
        // in that involve no such creature set v_GrassPetId to 0, so the unit's own card id is
        // sent.
        var request = new CatchPetCS
        {
            petId = JxBattleManager.v_GrassPetId != 0 ? JxBattleManager.v_GrassPetId : target.m_cardInfo.cardId,
            itemId = ball.m_id,
            hp = (int)target.GetCurrHp(),
        };
        request.buff.AddRange(
            target.m_buffList.Select(status => new Buff
            {
                buffId = status.GetInfo().m_buffType,
                rounds = status.m_turnCount,
            })
        );
        m_currUsePetBallId = (PetBallId)ball.m_id;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CATCH_PET_2006, request);
    }

    /// <summary>
    /// Hears replies to other requests too, hence the check of the type. After a refusal the lock
    /// and the hidden skill panel from UsingPetball are undone here.
    /// </summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType != ProtocolId.E_CATCH_PET_2006)
            return;
        if (msg.Accept(out CatchPetSC reply))
        {
            JxBattleEntityManager.CatchPetSuccProc(reply, m_currUsePetBallId);
            return;
        }

        // Nothing was thrown, so the turn is still the player's.
        JxLockScreenWindow.Hide();
        BattleTips.Show("BATTLE_DLG_002", JxBattleEntityManager.m_staCurrHeroEntity?.m_characterName);
        Messenger.Broadcast(JxMacro.CST_BATTLE_SHOW_SKILL_PANEL);
    }
}
