namespace Fernreach.Client.Creatures.Details;

/// <summary>The six base stats of a creature or species as bars, with their total.</summary>
public class JxCharacterShowAbilityWindow : ListeningPopup
{
    /// <summary>The points that the creature on show may still add to its base stats.</summary>
    public static int CanAllotNum;

    [Bound]
    public Label m_powerLabel = null!;

    /// <summary>In the order of <see cref="PBCardAblityType"/>.</summary>
    [Bound]
    public List<JxAttrNode> m_rows = [];

    private Card m_card = null!;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public static void Create(Card card, bool isCanOperate) =>
        ResourceMgr.CreateUiPrefab<JxCharacterShowAbilityWindow>("AbilitWindow_UIRoot").Show(card, isCanOperate);

    public override void SetData(WindowPopupModeBase data) => Show(((WP_AbilityData)data).v_Card, false);

    public void Show(Card card, bool isCanOperate)
    {
        m_card = card;
        if (card.ability.Count == 0 && Store.GetOldLocalAbility(card.cardId) is { } old)
        {
            int[] values =
            [
                old.m_hp,
                old.m_physicalDamage,
                old.m_physicalDefence,
                old.m_specialDamage,
                old.m_specialDefence,
                old.m_speed,
            ];
            card.ability.AddRange(values.Select((value, index) => new Ability { type = index + 1, value = value }));
        }
        CanAllotNum = card.remainAbilityNum;
        var species = JxCharacterDataMgr.SpeciesOf(card)?.m_abilityInfo ?? new();
        foreach (var ability in card.ability.Count > 0 ? card.ability : species.ToList())
            m_rows
                .ElementAtOrDefault(ability.type - 1)
                ?.Init(ability.value, isCanOperate, species.CapOf((PBCardAblityType)ability.type), ability.type);
        m_powerLabel.Text = Localization.Format("TOTAL_ABILITY", Store.GetLocalAbilityTotal(card));
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept():
                if (msg.Read<GetCardsSC>().cards.Find(card => card.id == m_card.id) is { } sent)
                    Replace([.. sent.ability], sent.remainAbilityNum);
                break;
            case ProtocolId.E_CSRW_TASK_251134 when msg.Accept():
                Replace(msg.Read<requestAbilitySC>().ability, m_card.remainAbilityNum - 1);
                break;
            case ProtocolId.E_CSRW_TASK_251135 when msg.Accept():
                JxPopupWindow.ShowText("ACTIVITY_TITLE_907");
                break;
        }
    }

    private void Replace(List<Ability> abilities, int pointsLeft)
    {
        m_card.ability.Clear();
        m_card.ability.AddRange(abilities);
        m_card.remainAbilityNum = pointsLeft;
        Show(m_card, pointsLeft > 0);
        Messenger.Broadcast(JxMacro.E_LEGEND_UPDATA_POWER, 0);
        Messenger.Broadcast(JxMacro.E_LEGEND_UPDATA_TASK, 1);
    }
}
