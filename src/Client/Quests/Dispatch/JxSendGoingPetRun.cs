namespace Fernreach.Client.Quests.Dispatch;

/// <summary>The creatures of a mission, side by side.</summary>
public sealed class JxSendGoingPetRun : Component
{
    [Bound]
    private Grid m_PetPos = null!;

    /// <summary>A caption with a creature's power, where there is room for it.</summary>
    public JxSendUpPet? m_power;

    public void SetData(List<Card> cards)
    {
        m_PetPos.Object.DestroyChildren();
        foreach (var card in cards)
        {
            var icon = JxUICharacterReviewSlot.CreateByCardInfo(card, true, m_PetPos.Object);
            icon.Get<HitBox>()?.Enabled = false;
            m_power?.Object.CopyUnder(icon).Require<JxSendUpPet>().SetData(card);
        }
        m_PetPos.ArrangeLater();
    }
}

/// <summary>The power of one creature.</summary>
public sealed class JxSendUpPet : Component
{
    [Bound]
    private Label m_fight = null!;

    public void SetData(Card card) => m_fight.Text = $"{JxCharacterDataMgr.SharedInstance.GetPetPowerNum(card)}";
}
