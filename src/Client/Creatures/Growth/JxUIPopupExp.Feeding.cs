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

    /// <summary>Answers whether the creature had room for it.</summary>
    private bool Feed(JxUIExpPotionSlot slot)
    {
        if (_levelsAfterwards > 0 || Clock.UnscaledTime < _chosenAt + ChoiceSeconds || AsFed() is not { } card)
            return false;
        if (Raise(card, ExperienceOf(slot.m_itemData!.m_pbItem)) == 0)
        {
            JxPopupWindow.ShowText(
                card.level < JxLocalCharacterList.MaxLevel ? "ROSTER_OWN_LEVEL" : "CHARACTER_IS_TOP_LV"
            );
            return false;
        }
        _fed[slot.GetItemSerId()] = _fed.GetValueOrDefault(slot.GetItemSerId()) + 1;
        m_ExpTitleControl.F_SetMode(card, bIsAddExp: false);
        return true;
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
