namespace Fernreach.Client.Creatures.Growth;

// Potions given one by one. The server hears of all of them at once, when the popup closes or before it raises whole levels.
public partial class JxUIPopupExp
{
    /// <summary>The second half of the double click that has chosen a potion gives none.</summary>
    private const float ChoiceSeconds = 0.35f;

    /// <summary>How many of each potion have been given and not been told to the server yet.</summary>
    private readonly Dictionary<int, int> _fed = [];

    private float _chosenAt;

    /// <summary>The levels that were asked for while there was something to tell first.</summary>
    private int _levelsAfterwards;

    /// <summary>Answers whether it is the chosen one, and the creature had room for it.</summary>
    private bool Feed(JxUIExpPotionSlot slot)
    {
        if (slot.GetItemSerId() != m_CurrentExpItemId)
            return false;
        if (_levelsAfterwards > 0 || Clock.UnscaledTime < _chosenAt + ChoiceSeconds || AsFed() is not { } card)
            return false;
        if (
            JxCharacterDataMgr.SharedInstance.IsCharacterLvIsMax(card)
            || Raise(card, ExperienceOf(slot.m_itemData!.m_pbItem)) == 0
        )
        {
            JxPopupWindow.ShowText(
                card.level < JxLocalCharacterList.MaxLevel ? "ROSTER_OWN_LEVEL" : "CHARACTER_IS_TOP_LV"
            );
            return false;
        }
        _fed[slot.GetItemSerId()] = _fed.GetValueOrDefault(slot.GetItemSerId()) + 1;
        m_ExpTitleControl.F_SetMode(card, bIsAddExp: false);
        ShowPrices();
        return true;
    }

    private void ShowPrices()
    {
        (_oneLevel.Text, _fiveLevels.Text) = (Caption(1), Caption(5));

        string Caption(int levels)
        {
            var (potions, gain) = OutcomeOf(levels);
            return potions > 0 ? Localization.Format("ROSTER_LEVELS_PRICE", Named(gain), potions) : Named(levels);
        }

        static string Named(int levels) =>
            levels switch
            {
                0 => Localization.Get("ROSTER_NO_LEVEL"),
                1 => Localization.Get("ROSTER_ONE_LEVEL"),
                _ => Localization.Format("ROSTER_LEVELS", levels),
            };
    }

    /// <summary>
    /// How many of the chosen potion the server would use, 0 without one or for a creature that cannot rise, and how many of the levels they
    /// suffice for.
    /// </summary>
    private (int Potions, int Levels) OutcomeOf(int levels)
    {
        if (_slots.Find(slot => slot.GetItemSerId() == m_CurrentExpItemId) is not { } chosen || AsFed() is not { } card)
            return default;
        int rise = Math.Min(
                levels,
                Math.Min(JxPlayer.sharedInstance.GetLv(), JxLocalCharacterList.MaxLevel) - card.level
            ),
            held = chosen.GetItemAmount() - _fed.GetValueOrDefault(m_CurrentExpItemId);
        if (rise <= 0 || held <= 0)
            return default;
        int needed =
                Enumerable.Range(card.level, rise).Sum(JxCharacterDataMgr.SharedInstance.Table.ExpToLeave) - card.exp,
            each = ExperienceOf(chosen.m_itemData!.m_pbItem),
            potions = Math.Clamp((int)Math.Ceiling((double)needed / each), 1, held),
            before = card.level;
        Raise(card, potions * each);
        return (potions, Math.Min(rise, card.level - before));
    }

    /// <summary>The creature's level and experience with all that it has been given here.</summary>
    private Card? AsFed()
    {
        if (JxCharacterDataMgr.SharedInstance.GetPbCharacter(m_CardId) is not { } held)
            return null;
        var card = new Card { level = held.level, exp = held.exp };
        Raise(card, _fed.Sum(potion => potion.Value * ExperienceOf(Items.StackOrEmpty(potion.Key))));
        return card;
    }

    private static int Raise(Card card, int exp) =>
        JxCharacterDataMgr.SharedInstance.Table.AddExp(card, exp, JxPlayer.sharedInstance.GetLv());

    /// <summary>False when nothing has been given.</summary>
    private bool SendFed()
    {
        var request = new CardUpgradeCS();
        foreach (var slot in _slots.Where(slot => slot.m_eatingCount > 0 && _fed.ContainsKey(slot.GetItemSerId())))
        {
            var potion = new CardUpgradeData { cardId = m_CardId };
            potion.usingItems.Add(new() { itemId = slot.GetItemSerId(), num = slot.m_eatingCount });
            request.datalist.Add(potion);
        }
        _fed.Clear();
        if (request.datalist.Count == 0)
            return false;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_CHARACTER_USING_EXP_POTION_1402, request);
        return true;
    }

    private void GoOn(bool isFed)
    {
        int levels = _levelsAfterwards;
        _levelsAfterwards = 0;
        SetItemList(GetExpItemFormBackpack());
        if (isFed && levels > 0)
            RequestLevels(levels);
    }
}
