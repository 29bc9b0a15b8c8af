/*
 * Lets the player pick the star of a fused rune from a row of icons. SetData creates an icon for
 * each possible star, a tap only marks one and remembers it, and the confirm button reports the
 * remembered star and closes.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>Who hears the chosen star.</summary>
public class WP_RuneFuseTargetSelectPanel : WindowPopupModeBase
{
    public Callback<int>? onClickBack;

    public override string v_PrefabPath => "jxRuneFuseTargetSelectPanel";
}

/// <summary>Asks how many stars the fused rune shall have.</summary>
public class jxRuneFuseTargetSelectPanel : WindowPopupBase
{
    private const int LowestTarget = 2;

    [Bound]
    public Grid m_Grid = null!;

    private readonly List<UIEndeavorItem> m_TargetItems = [];
    private Callback<int>? onConfirmBack;
    private EndeavorItemMode? m_CurrentSelect;

    public override void SetData(WindowPopupModeBase data)
    {
        onConfirmBack = ((WP_RuneFuseTargetSelectPanel)data).onClickBack;
        // The number of fusion rows serves as the highest star: with 5 rows the icons run from 2
        // to 5, and with fewer than 2 there are none.
        for (var star = LowestTarget; star <= EndeavorData.Table.m_RuneFuseList.Count; star++)
        {
            m_TargetItems.Add(UIEndeavorItem.F_Create(m_Grid.Object, EndeavorItemMode.OfStar(star), null));
            m_TargetItems[^1].ShowStar(star, OnClickItemBack);
        }
        m_Grid.Arrange();
    }

    private void OnClickItemBack(EndeavorItemMode mode)
    {
        m_CurrentSelect = mode;
        m_TargetItems.ForEach(icon => icon.F_SetSelectState(icon.F_GetMode() == mode));
    }

    private void OnClickCancel() => F_Close();

    private void OnClickConfirm()
    {
        // Confirming without a choice closes the window and leaves the caller's target as it was.
        if (m_CurrentSelect != null)
            onConfirmBack?.Invoke(m_CurrentSelect.v_StarNum);
        F_Close();
    }
}
