/*
 * Draws one creature as a picture that can be ticked. Create loads the prefab and fills it through
 * SetData, and a click flips the mark and reports it to the callback. Without a callback the
 * picture ignores clicks.
 */
namespace Fernreach.Client.Creatures.Storage;

/// <summary>A creature that is offered for release.</summary>
public class JxOneDecomposePet : JxUICharacterBaseSlot
{
    public delegate void OnClickPetBack(JxUICharacterBaseItem item, bool isSelect);

    [Bound]
    public SceneObject SelectMark = null!;
    private OnClickPetBack? OnClickBack;

    public static JxOneDecomposePet Create(SceneObject parent, Card card, OnClickPetBack? callBack)
    {
        var icon = ResourceMgr.CreateUiPrefab<JxOneDecomposePet>("JxOneDecomposePet", parent);
        icon.SetData(card, callBack);
        return icon;
    }

    public void SetData(Card card, OnClickPetBack? callBack)
    {
        Create(card);
        HideNameLabel(true);
        OnClickBack = callBack;
    }

    public void SetSelectMark(bool isSelected) => SelectMark.SetActive(isSelected);

    protected override void ClickHandler()
    {
        if (OnClickBack == null)
            return;
        // The mark flips first, so the callback receives the state after the click.
        SetSelectMark(!SelectMark.IsActive);
        OnClickBack(m_itemData!, SelectMark.IsActive);
    }
}
