namespace Fernreach.Client.Creatures.Intimacy;

/// <summary>The ways to look after a creature, in the order of their buttons.</summary>
public enum IntimecyInteractEnum
{
    Bathing,
    Brushing,
    Knead,
    Feeding,
}

/// <summary>The frame of a page about the bond with a creature. The game has no rules for that bond, so no tab leads here.</summary>
public class JxUICharacterIntimacyPanel : JxUICharacterWindowBase
{
    [Bound]
    public Grid m_interactGrid = null!;

    [Bound]
    public SceneObject m_btnCheckOut = null!;

    [Bound]
    public JxUICharacterBaseSlot m_iconItem = null!;

    public override void F_Update(Card card) => InitIntimecy(card);

    private void InitIntimecy(Card card)
    {
        JxParamsBinder.BindParams(m_btnCheckOut, card);
        m_iconItem.Create(card);
        m_iconItem.HideNameLabel(true);
        m_iconItem.HideRankIcon(true);
        m_iconItem.HideLvLabel(true);
        SetInteractBtnData();
    }

    private void SetInteractBtnData()
    {
        foreach (var (index, button) in m_interactGrid.Object.Children.Index())
            JxParamsBinder.BindParams(button, (IntimecyInteractEnum)index);
    }

    private void OnClickBtnCheck()
    {
        if (JxParamsBinder.GetParam<Card>(m_btnCheckOut, 0) is { } card)
            WindowPopupBase.F_Create<JxIntimacyDescWindow>(new WP_IntimacyDescData { v_Card = card });
    }
}
