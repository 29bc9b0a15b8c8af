/*
 * Turns server replies into changes on the window. NetworkProc is registered in OnEnable and picks
 * a case by message type and outcome. Several cases end in F_Update, which redraws the current
 * page and then the creature beside it; others only broadcast, show a text or play effects.
 */
namespace Fernreach.Client.Creatures.Details;

public partial class JxCharacterWindow
{
    private const string HealEffect = "110010";
    private const float HealSeconds = 1.5f;
    private const float PurchaseDelay = 0.1f;

    /// <summary>
    /// A guard runs only for its own message type, so Accept is not called for types that have no
    /// case. The order of the two formation cases matters: the guarded one takes an accepted reply,
    /// and the plain one below it takes what is left, which is a refusal.
    /// </summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_BUY_GOLD_1224 when msg.Ok:
                CallLater(ShowBoughtGold, PurchaseDelay);
                break;
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Ok:
            case ProtocolId.E_ELF_CENTER_1421 when msg.Accept():
                F_Update();
                break;
            // The cards have changed places already.
            case ProtocolId.E_SORT_SKILL_1425 when !msg.Accept():
                F_Update();
                break;
            // Accept is called for its own effect here: its result is dropped and this case
            // redraws nothing.
            case ProtocolId.E_CHARACTER_IMPROVE_1403
            or ProtocolId.E_CHARACTER_UPGRADE_QUALITY_1404
            or ProtocolId.E_EFFORT_VALUE_RESET_1453:
                msg.Accept();
                break;
            case ProtocolId.E_PET_RECOVER_1422 when msg.Accept():
                PlayHealEffects();
                break;
            // A refused name stays to be changed.
            case ProtocolId.E_CHARACTER_RENAME_1424 when msg.Accept():
                F_Update();
                JxUIPetNameFixed.Instance?.F_OnClose();
                break;
            case ProtocolId.E_EFFORT_VALUE_ADD_1451 when msg.Accept():
                JxPopupWindow.ShowText("ADD_HARD_VALUE_SUCC");
                break;

            // The team store has already kept the arrangement, or put the old one back.
            case ProtocolId.E_UPDATE_FORMATION_1502 when msg.Accept():
                Messenger.Broadcast(JxMacro.CST_UPDATE_FIELD_STATE);
                break;
            case ProtocolId.E_UPDATE_FORMATION_1502:
                F_Update();
                break;
            case ProtocolId.E_MEGA_EVO_3003 when msg.Ok:
                SetToggleRedDot(enCharacterWindowsType.Mega, false);
                break;
        }
    }

    private void ShowBoughtGold()
    {
        Messenger.Broadcast(JxMacro.CST_COMPOUND_SUCC, (int)ItemId.E_GOLD);
        F_Update();
    }

    /// <summary>
    /// Clears the effects of an earlier recovery first, so that two in quick succession do not add
    /// up. A team of three gets three copies, all created at zero, which is why Arrange must come
    /// after the loop. The screen lock is given the same 1.5 seconds as the effects.
    /// </summary>
    private void PlayHealEffects()
    {
        m_recoverEffectNode.Object.DestroyChildren();
        for (var i = 0; i < JxTeamsData.SharedInstance.GetPveTeamHeroAmount(); i++)
            ResourceMgr.CreateEffectByAb(m_recoverEffectNode.Object, Vector3.Zero, HealEffect).Destroy(HealSeconds);
        m_recoverEffectNode.Arrange();
        JxLockScreenWindow.Create(HealSeconds);
    }
}
