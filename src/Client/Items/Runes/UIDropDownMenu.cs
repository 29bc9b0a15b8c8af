namespace Fernreach.Client.Items.Runes;

/// <summary>Where a menu hangs, and its entries: a text and what choosing it does.</summary>
public sealed record UIDropDownMenuMode(
    SceneObject v_Parent,
    Vector3 v_Pos,
    OrderedDictionary<string, Callback> v_OnClickCallback
);

/// <summary>The sort menu of the rune list.</summary>
public class UIDropDownMenu : Component
{
    [Bound]
    public DropDown m_CurrentBtnObj = null!;

    private bool _isSetting;

    public static UIDropDownMenu F_CreateDropDownMenu(UIDropDownMenuMode mode)
    {
        var menu = ResourceMgr.CreateUiPrefab<UIDropDownMenu>("UIDropDownMenu", mode.v_Parent);
        menu.Object.LocalPosition = mode.v_Pos;
        menu.m_CurrentBtnObj.Items = [.. mode.v_OnClickCallback.Keys];
        menu.m_CurrentBtnObj.Changed = text =>
        {
            if (!menu._isSetting)
                mode.v_OnClickCallback[text]();
        };
        return menu;
    }

    public void F_SetVisible(bool isShown) => Object.SetActive(isShown);

    /// <summary>Names an entry as the one in force, without running it.</summary>
    public void ShowChosen(int index)
    {
        _isSetting = true;
        m_CurrentBtnObj.Index = index;
        _isSetting = false;
    }
}
