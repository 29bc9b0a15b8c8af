/*
 * Asks for confirmation before a held item is swapped for one of a lower grade. IsStepDown tells a
 * caller whether there is such a step down, using the same lookups that Init draws from. Create
 * builds the view and Init fills it; Confirm runs the caller's callback and then destroys the
 * view, while Close destroys it without the callback.
 */
namespace Fernreach.Client.Items.Equipment;

/// <summary>Shows a replacement for a held item as it is, and at the grade of the item that is worn now.</summary>
public class JxReplaceView : Component
{
    [Bound]
    public Label Name = null!;

    [Bound]
    public Label AddName = null!;

    [Bound]
    public JxBelongItem PreIcon = null!;

    [Bound]
    public Label PreValue = null!;

    [Bound]
    public JxBelongItem AfterIcon = null!;

    [Bound]
    public Label AfterValue = null!;

    private Callback? FunCallBack;

    private static JxItemDataMgr Store => JxItemDataMgr.SharedInstance;

    /// <summary>Whether an item that can be strengthened would take the place of one that has been, and further.</summary>
    public static bool IsStepDown(Card card, int nextItemId) =>
        Store.GetLocalItemInfo(nextItemId)?.m_equipEffectInfo is { } next
        && WornBy(card)?.m_equipEffectInfo is { } worn
        && worn.m_strengtheningGrade > next.m_strengtheningGrade
        && AtGradeOf(worn, next) != null;

    public static void Create(Card cardInfo, int nextItemId, Callback? back) =>
        ResourceMgr.CreateUiPrefab<JxReplaceView>("JxReplaceView").Init(cardInfo, nextItemId, back);

    public void Init(Card cardInfo, int nextItemId, Callback? back)
    {
        // Stored before the early returns, so Confirm still reaches the caller when there is
        // nothing to draw.
        FunCallBack = back;
        var worn = WornBy(cardInfo);
        if (worn == null || Store.GetLocalItemInfo(nextItemId) is not { } next)
            return;
        (Name.Text, AddName.Text, PreValue.Text) = (
            next.m_name,
            JxBelongItem.GradeText(next.m_equipEffectInfo),
            next.m_desc
        );
        PreIcon.CreateForIntensify(nextItemId);
        // With no row for that type and grade, the second half is left as it was and only the
        // replacement itself is drawn.
        if (AtGradeOf(worn.m_equipEffectInfo, next.m_equipEffectInfo) is not { } sameGrade)
            return;
        AfterIcon.CreateForIntensify(sameGrade.m_itemId);
        AfterValue.Text = sameGrade.m_describe;
    }

    /// <summary>
    /// Takes the first held item of the battle equipment kind, whatever its position; ids that the
    /// store does not know are passed over. Null means that the creature holds none.
    /// </summary>
    private static JxLocalItemInfo? WornBy(Card card) =>
        card
            .equipments.Select(held => Store.GetLocalItemInfo(held.itemId))
            .FirstOrDefault(item => item?.Kind == ItemType.E_BATTLE_EQUIPMENT);

    /// <summary>
    /// Crosses the type of the replacement with the grade of the worn item. If the worn item has
    /// grade 3 and the replacement is type 2 at grade 1, this finds the row of type 2 at grade 3.
    /// </summary>
    private static JxLocalItemEquipEffect? AtGradeOf(JxLocalItemEquipEffect? worn, JxLocalItemEquipEffect? next) =>
        Store
            .GetEquipmentEffectList()
            .Find(row =>
                row.m_equipBigType == next?.m_equipBigType && row.m_strengtheningGrade == worn?.m_strengtheningGrade
            );

    private void Confirm()
    {
        FunCallBack?.Invoke();
        Close();
    }

    private void Close() => Object.Destroy();
}
