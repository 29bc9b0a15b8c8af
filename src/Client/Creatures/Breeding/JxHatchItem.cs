namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The preview of an egg: its species, and the range or the fixed value of each talent.</summary>
public sealed class JxHatchItem : Component
{
    [Bound]
    private TalentSheet m_sheet = null!;

    [Bound]
    private Label m_avatarNameLabel = null!;

    [Bound]
    private SceneObject m_avatarNode = null!,
        m_flashTips = null!;

    private readonly Card m_midCardInfo = new();

    public void Show(JxHatchParentItem father, JxHatchParentItem mother)
    {
        var (store, his, hers) = (
            JxCharacterDataMgr.SharedInstance,
            father.m_currAddCardInfo!,
            mother.m_currAddCardInfo!
        );
        int line = hers.cardId == JxHatchPanel.WildcardId ? his.cardId : hers.cardId;
        m_midCardInfo.cardId = store.F_GetAllPetModeNameList(line).FirstOrDefault(line);
        GrowthViews.ShowModel(m_avatarNode, m_midCardInfo.cardId, enScaleUI.scalePetAttribute);
        JxCharacterDataMgr.SetNameByPetRank(m_midCardInfo, m_avatarNameLabel);
        m_flashTips.SetActive(store.GetLocalCharacter(m_midCardInfo.cardId)?.m_isFlash == 1);

        foreach (
            var (label, one, other) in m_sheet.m_talents.Zip(TalentSheet.TalentsOf(his), TalentSheet.TalentsOf(hers))
        )
            label.Text = Localization.Format("NONE_EQUIPMENT", $"{Math.Min(one, other)}-{Math.Max(one, other)}");
        m_sheet.m_Character.Text = Localization.Format("NONE_EQUIPMENT", "??");
        // Of two equal ribbons the mother's counts.
        ChangeEquipmentProperty(father.GetEquipmentItemId(), his);
        ChangeEquipmentProperty(mother.GetEquipmentItemId(), hers);
    }

    private void ChangeEquipmentProperty(int itemId, Card parent)
    {
        int position = TableText.Numbers(Localization.Get("HATCH_EQUIPMENT_ITEMID"), ',').IndexOf(itemId);
        if (position == TalentSheet.Stats)
            m_sheet.m_Character.Text = Localization.Format("HAVE_EQUIPMENT", TalentSheet.NatureOf(parent));
        else if (position is >= 0 and < TalentSheet.Stats)
            m_sheet.m_talents[position].Text = Localization.Format(
                "HAVE_EQUIPMENT",
                TalentSheet.TalentsOf(parent)[position]
            );
    }

    private void HatchBtnListen() =>
        JxQueryWindow.ShowQueryWindow(
            Localization.Get("QUICK_HATCH"),
            Localization.Get("EXPEND_TIPS"),
            null,
            null,
            GetInParents<JxHatchPanel>()!.FinishHatchHandle,
            null
        );

    private void CharacterQuestBtnListen() => JxCharacterSetShowWindow.Create(1, m_midCardInfo, isHatch: true);
}
