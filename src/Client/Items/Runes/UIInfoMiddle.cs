namespace Fernreach.Client.Items.Runes;

/// <summary>The body of a rune's card: its stats, the bonuses of its suit and two buttons.</summary>
public class UIInfoMiddle : Component
{
    [Bound]
    public Label m_Property = null!;

    [Bound]
    public Label m_Effect = null!;

    [Bound]
    public SceneObject m_wornTag = null!;

    [Bound]
    public SceneObject m_strengthenBtn = null!;

    [Bound]
    public Button m_wearBtn = null!;

    /// <summary>What the second button does.</summary>
    public enum enBtnType
    {
        Wear,
        GetDown,
    }

    public void F_SetMode(
        EndeavorItemMode mode,
        enBtnType type,
        Callback<EndeavorItemMode>? onStrengthen,
        Callback<EndeavorItemMode>? onWear,
        Callback<EndeavorItemMode>? onDown
    )
    {
        m_Property.Text = Lines(mode.Stats, (stat, _) => EndeavorItemMode.F_GetPorperty(stat));
        m_Effect.Text = Lines(mode.v_SuitType?.m_property ?? [], EndeavorItemMode.F_GetSuitName);
        var isWorn = type == enBtnType.GetDown;
        m_wornTag.SetActive(isWorn);
        m_wearBtn.Text = Localization.Get(isWorn ? "ACTIVITY_TITLE_570" : "NLZ_TEXT_Wear");
        m_wearBtn.OnClick(() => (isWorn ? onDown : onWear)?.Invoke(mode));
        m_strengthenBtn.OnClick(() => onStrengthen?.Invoke(mode));
    }

    private static string Lines(List<JxLocalRunesProperty> bonuses, Func<JxLocalRunesProperty, int, string> describe) =>
        string.Join(
            '\n',
            bonuses.Index().Where(bonus => bonus.Item.m_petType != 0).Select(bonus => describe(bonus.Item, bonus.Index))
        );
}
