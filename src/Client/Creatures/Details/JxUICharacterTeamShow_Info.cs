/*
 * Fills the info panel of the team page and opens the windows behind its buttons. F_SetModel must
 * run before a button is used, since the handlers pass on the stored card. The panel also follows
 * level gains: opening the potion window records level and power, an accepted reply schedules a
 * check, and the check announces any rise against that record. Messages and replies are heard only
 * between F_OnEnable and F_OnDisable.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The level, facts and stats of the creature that the team page shows.</summary>
public sealed class JxUICharacterTeamShow_Info
{
    public readonly SceneObject m_Self;
    private readonly Component _owner;
    private readonly BusListeners _whileShown = new();
    private readonly ExpController m_ExpController;
    private readonly ElementController m_ElementController;
    private Card m_ShowCard = null!;

    /// <summary>The creature as it was before the last potions.</summary>
    private RecordData? m_OldAbility;

    public JxUICharacterTeamShow_Info(SceneObject self, Component owner)
    {
        (m_Self, _owner) = (self, owner);
        m_ExpController = self.Child<ExpController>("Title/Exp");
        m_ElementController = new ElementController(Row(Fact.Elements).Child<Grid>("Grid"));
        self.Child("Title/Btn/Sprite").OnClick(OnClickAddExp);
        Row(Fact.Elements).Child("Btn").OnClick(OnClickElement);
        Row(Fact.Race).Child("Btn").OnClick(OnClickRace);
        Row(Fact.Trait).Child("Btn").OnClick(OnClickIdentity);
        Row(Fact.Nature).Child("Btn").OnClick(OnClickCharacter);
        Row(Fact.Handbook).Child("Btn").OnClick(OnClickGuideListen);
    }

    /// <summary>The rows of the left column, from the top.</summary>
    private enum Fact
    {
        /// <summary>
        /// The order is tied to the scene, because Row turns the number into a child's name: Power
        /// is Sprite_0 and Race, the third, is Sprite_2. Inserting or moving an entry shifts the
        /// rows after it.
        /// </summary>
        Power,
        Elements,
        Race,
        Trait,
        Nature,
        Handbook,
        Rarity,
    }

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>
    /// These properties look their label up in the scene on each read instead of keeping it.
    /// </summary>
    private Label m_FightNum => Value(Fact.Power);
    private Label m_Race => Value(Fact.Race);
    private Label m_Identity => Value(Fact.Trait);
    private Label m_Character => Value(Fact.Nature);
    private Label m_PetBook => Value(Fact.Handbook);
    private Label m_rareLb => Value(Fact.Rarity);

    public void F_OnEnable() => _whileShown.Add(JxMacro.E_Open_Eat_ExpPanel, OnClickAddExp).AddReplies(NetworkProc);

    public void F_OnDisable() => _whileShown.Clear();

    public void F_SetModel(Card card)
    {
        m_ShowCard = card;
        // May be null; the handbook number then shows as a bare "#" and the rarity as 0.
        var species = JxCharacterDataMgr.SpeciesOf(card);
        m_ExpController.F_SetModel(card.exp, Store.GetCurrLvNeedExp(card.level), false, false, 0);
        m_ElementController.F_SetModel(card.cardId);
        m_Self.Child<Label>("Title/Label_Level").Text = $"{card.level}";
        m_FightNum.Text = $"{Store.GetPetPowerNum(card)}";
        m_Race.Text = $"{Store.GetLocalAbilityTotal(card)}";
        m_Identity.Text = JxCharacteristicMgr.GetCharacteristicName(card.characteristicId);
        m_Character.Text = Localization.Get($"ELFPETINDEX_TYPE_{card.personalityId}");
        m_PetBook.Text = $"#{species?.m_petIndexId}";
        JxCharacterDataMgr.SetRareLabelName(m_rareLb, species?.m_rare ?? 0);

        var stats = JxCharacterDataMgr.GetCharacterAbility(card);
        int[] values = stats.Six();
        foreach (var (index, value) in values.Index())
        {
            var row = m_Self.Child($"BG/Grid_R/Sprite_{index}");
            row.Child<Label>("Label_Num").Text = $"{value}";
            // Bars are relative to this creature's highest stat, not to a fixed maximum: with a
            // highest stat of 200, a stat of 50 fills a quarter. The floor of 1 prevents a
            // division by zero when all stats are 0, and the cast prevents integer division.
            row.Child<Slider>("Bar").Value = (float)value / Math.Max(values.Max(), 1);
        }
    }

    private SceneObject Row(Fact fact) => m_Self.Child($"BG/Grid_L/Sprite_{(int)fact}");

    private Label Value(Fact fact) => Row(fact).Child<Label>("Label_Num");

    private void OnClickAddExp()
    {
        // Taken before the window opens, so that the levels gained there have a starting point to
        // be compared with.
        Record();
        WindowPopupBase.F_Create<JxUIPopupExp>(new WP_ExpData { v_Card = m_ShowCard });
    }

    private void Record() =>
        m_OldAbility = new RecordData(m_ShowCard.level, JxCharacterDataMgr.GetCombatPowerValue(m_ShowCard.id));

    private void OnClickElement() => JxPropetyShowWindow.Create(1, m_ShowCard);

    private void OnClickRace() => JxCharacterShowAbilityWindow.OpenToRaise(m_ShowCard);

    private void OnClickCharacter() => JxCharacterSetShowWindow.Create(1, m_ShowCard, false);

    private void OnClickGuideListen() => JxRbHandBookPanel.OpenAt(m_ShowCard);

    private void OnClickIdentity() => JxUICharacterActivation.OpenFor(m_ShowCard);

    /// <summary>
    /// The type is tested first, so Accept is called only for these two replies and others are left
    /// untouched. The check is deferred with CallLater because m_ShowCard.level would still be the
    /// old one at this moment.
    /// </summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        // The creature's new record follows in the same reply.
        if (
            msg.msgType is ProtocolId.E_CHARACTER_USING_EXP_POTION_1402 or ProtocolId.E_CHARACTER_UP_GREADE_1418
            && msg.Accept()
        )
            _owner.CallLater(FollowUpLevels, 0);
    }

    private void FollowUpLevels()
    {
        // Stops if nothing was recorded or the level has not risen.
        if (m_OldAbility is not { } old || old.v_Level >= m_ShowCard.level)
            return;
        // Makes the present level the new starting point, so a later reply without a gain
        // announces nothing. For a rise from 10 to 12, the record now holds 12, while the local
        // variable still holds 10 and the old power for the calls below.
        Record();
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
        JxCharacterWindow.AddPowerWindow(old.v_Power);
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_CHARACTER_LV_UP);
        JxCharacterUnLockSkillData.IsUnLockSkill(old.v_Level, m_ShowCard, null);
    }

    private sealed record RecordData(int v_Level, int v_Power);

    /// <summary>The one or two element tags of a species.</summary>
    public sealed class ElementController(Grid m_Grid)
    {
        /// <summary>
        /// Collected once from the grid's children, each of which must carry a
        /// JxCharacterPropertyItem.
        /// </summary>
        private readonly List<JxCharacterPropertyItem> m_ElementItem =
        [
            .. m_Grid.Object.Children.Select(tag => tag.Require<JxCharacterPropertyItem>()),
        ];

        public static void Fill(Grid grid, List<JxCharacterPropertyItem> tags, int speciesId)
        {
            // Zip pairs the first tag with the first element and the second with the second;
            // further tags are left as they are.
            foreach (
                var (tag, element) in tags.Zip([
                    Store.GetCharacterElement1(speciesId),
                    Store.GetCharacterElement2(speciesId),
                ])
            )
                SetElementIcon(tag, element);

            // Comes after the tags are shown or hidden, so that the layout is made for the final
            // set.
            grid.Arrange();
        }

        /// <summary>A negative element hides the tag.</summary>
        public static void SetElementIcon(JxCharacterPropertyItem tag, int element)
        {
            tag.SetActive(element >= 0);
            // Zero counts as an element and uses the key ELEMENT_TYPE_EX_0.
            if (element >= 0)
                tag.Create(Localization.Get($"ELEMENT_TYPE_EX_{element}"), $"element_type_{element}");
        }

        public void F_SetModel(int speciesId) => Fill(m_Grid, m_ElementItem, speciesId);
    }
}
