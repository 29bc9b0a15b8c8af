namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The preview of an egg: its species, and the range or the fixed value of each talent.</summary>
public sealed class JxHatchItem : JxHatchParentItem
{
    /// <summary>The nature's place among the things that a ribbon can fix, after the talents.</summary>
    public const int NatureLock = TalentSheet.CST_PROPERTY_NUM;

    [Bound]
    private Label m_avatarNameLabel = null!;

    [Bound]
    private SceneObject m_flashTips = null!;

    private Card Father => m_hatchPanel.m_fatherItem.m_currAddCardInfo!;
    private Card Mother => m_hatchPanel.m_momItem.m_currAddCardInfo!;

    public void SetAvatar(Card card)
    {
        GrowthViews.ShowModel(m_avatarNode, card.cardId, enScaleUI.scalePetAttribute);
        JxCharacterDataMgr.SetNameByPetRank(card, m_avatarNameLabel);
        m_flashTips.SetActive(JxCharacterDataMgr.SpeciesOf(card)?.m_isFlash == 1);
    }

    /// <summary>Shows what is left to chance: all that the list does not name.</summary>
    public void SetHatchItemData(List<int> lockTypeList)
    {
        foreach (var (index, (his, hers)) in TalentSheet.TalentsOf(Father).Zip(TalentSheet.TalentsOf(Mother)).Index())
            if (!lockTypeList.Contains(index))
                SetRevisePropertyItem(
                    index,
                    Localization.Format("NONE_EQUIPMENT", $"{Math.Min(his, hers)}-{Math.Max(his, hers)}")
                );
        if (!lockTypeList.Contains(NatureLock))
            SetNature(Localization.Format("NONE_EQUIPMENT", TalentSheet.Unknown));
    }

    public void SetNature(string text) => m_sheet.m_Character.Text = text;

    /// <summary>The young hold nothing, so there is nothing to listen for.</summary>
    protected override void OnCreate() { }

    private void HatchBtnListen()
    {
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("QUICK_HATCH"),
            string.Join(
                '\n',
                [.. LostColours(), .. Farewells.BondWarning([Father, Mother]), Localization.Get("EXPEND_TIPS")]
            ),
            Localization.Get("BREEDING_START"),
            null,
            FinishHatchHandle,
            null
        );
    }

    /// <summary>Both parents go, and only one of them passes its colour on.</summary>
    private IEnumerable<string> LostColours() =>
        JxCharacterDataMgr.IsRareColour(m_hatchPanel.GetMidHatchItemCardInfo())
            ? []
            : new[] { Father, Mother }
                .Where(JxCharacterDataMgr.IsRareColour)
                .Select(parent => Localization.Format("BREEDING_COLOUR_LOST", JxCardHelp.F_GetName(parent)));

    private void FinishHatchHandle() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_HATCH_INCUBATE_252091,
            new StartIncubateCS { maleId = Father.id, femaleId = Mother.id }
        );

    private void CharacterQuestBtnListen() =>
        JxCharacterSetShowWindow.Create(1, m_hatchPanel.GetMidHatchItemCardInfo(), isHatch: true);
}
