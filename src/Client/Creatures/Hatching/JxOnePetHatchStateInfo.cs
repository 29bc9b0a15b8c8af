namespace Fernreach.Client.Creatures.Hatching;

/// <summary>One room of the page. When its time is up it asks the server what came of it, whether on show or not.</summary>
public sealed class JxOnePetHatchStateInfo : Component
{
    private const float AskEvery = 5;

    [Bound]
    public SceneObject m_view = null!;

    [Bound]
    private SceneObject AddHatchButton = null!,
        m_pair = null!,
        m_egg = null!;

    [Bound]
    private JxUICharacterBaseSlot m_host = null!,
        m_partner = null!;

    private PetHatchInfo m_Info = new();

    public void Show(PetHatchInfo info)
    {
        m_Info = info;
        bool isFree = info.m_HatachState == HatchState.UnLock;
        (AddHatchButton.IsActive, m_pair.IsActive) = (isFree, !isFree);
        m_egg.SetActive(info.m_HatachState is HatchState.Hatching or HatchState.HatchFinsh);
        m_host.ShowBare(info.matchPet.AsCard());
        m_partner.ShowBare(info.applicationPet.AsCard());
        if (!isFree && info.m_HatachState != HatchState.HatchFinsh)
            CallRepeating(GetReward, info.m_Time + AskEvery, AskEvery);
    }

    private static void OnClickAddHatch() => HatchViews.OpenPublishing();

    private void GetReward()
    {
        // It asks again, so it can wait until nobody reads or chooses something over the page.
        if (!IsActiveAndEnabled || JxPetHatchPanel.WhatHidesPage() != null)
            return;
        if (m_Info.m_HatachState == HatchState.Hatching)
            JxPetHatchPanel.Receive(m_Info);
        else
            JxPetHatchPanel.AskForOwnEntries();
    }
}
