/*
 * Shows one entry of a list, whose Info also remembers whether the entry is chosen. Both factory
 * methods end in NewCreateRBItem, which creates the prefab, stores the click callback and calls
 * F_SetItem. F_SetItem sets the marks from type and card, and can be called again to show another
 * entry in the same item. A click only passes type and card to the callback, so selecting is left
 * to the owner.
 */
namespace Fernreach.Client.Creatures.Icons;

/// <summary>A creature with marks for chosen, locked and on duty, or an empty or locked place.</summary>
public class JxUIRBItem : Component, IClickHandler
{
    public enum enStateType
    {
        RB = 0,
        Null = 999998,
        Lock = 999999,
    }

    [Bound]
    public SceneObject m_SelectObj = null!;

    [Bound]
    public SceneObject m_LockObj = null!;

    [Bound]
    public SceneObject m_StateObj = null!;

    [Bound]
    public SceneObject m_StateLockObj = null!;

    [Bound]
    public SceneObject m_BattleObj = null!;

    [Bound]
    public JxUICharacterReviewSlot m_IconSet = null!;
    public Card? v_Card;

    private Callback<enStateType, Card?>? m_OnClickRB;
    private enStateType m_Type;
    private Info? m_info;

    public static JxUIRBItem F_CreateRBItem(
        enStateType type,
        SceneObject parent,
        Card? card,
        Callback<enStateType, Card?>? onClick
    ) => NewCreateRBItem(new Info { m_type = type, m_cardInfo = card }, parent, onClick);

    public static JxUIRBItem NewCreateRBItem(Info info, SceneObject parent, Callback<enStateType, Card?>? onClick)
    {
        var item = ResourceMgr.CreateUiPrefab<JxUIRBItem>("RBItem", parent);
        item.m_OnClickRB = onClick;
        item.F_SetItem(info);
        return item;
    }

    public void F_SetItem(Info info)
    {
        // Must be stored before the next call, which reaches F_SetSelect and writes the chosen
        // mark into m_info. Stored later, the previous entry would take the new entry's mark.
        m_info = info;
        F_SetItem(info.m_type, info.m_cardInfo, info.m_isChecked);
    }

    public void F_SetItem(enStateType type, Card? card, bool isChecked)
    {
        (m_Type, v_Card, Object.Name) = (type, card, $"{(int)type}");
        var isCreature = type == enStateType.RB;
        F_SetSelect(isChecked);

        // Cleared for each new entry, even one of type Lock, whose look comes from m_StateLockObj.
        // An owner that wants this mark calls F_SetLock after F_SetItem.
        F_SetLock(false);
        // On duty here means that the creature is not free to be used for a meal.
        F_SetBattle(isCreature && v_Card != null && !CreatureDuties.IsFree(v_Card, CreatureUse.Meal));
        m_StateObj.SetActive(!isCreature);
        m_StateLockObj.SetActive(m_Type == enStateType.Lock);
        m_IconSet.Object.SetActive(isCreature);
        m_IconSet.Create(v_Card);
        m_IconSet.HideNameLabel(true);
    }

    public void F_SetSelect(bool isSelected)
    {
        m_SelectObj.SetActive(isSelected);
        // Writing the choice back lets a later F_SetItem with the same Info restore it.
        m_info?.m_isChecked = isSelected;
    }

    public void F_SetLock(bool isLocked) => m_LockObj.SetActive(isLocked);

    [Unused]
    public bool F_IsLock() => m_LockObj.IsActive;

    public void F_SetBattle(bool isOnDuty) => m_BattleObj.SetActive(isOnDuty);

    [Unused]
    public void F_Destroy() => Object.DestroyNow();

    [Unused]
    public enStateType F_GetType() => m_Type;

    public JxUICharacterReviewSlot F_GetCardControl() => m_IconSet;

    public void OnClick() => m_OnClickRB?.Invoke(m_Type, v_Card);

    /// <summary>What a list keeps of an entry.</summary>
    public sealed class Info
    {
        public Card? m_cardInfo;
        public bool m_isChecked;
        public enStateType m_type;

        [Unused]
        public void F_SetLock(bool isLocked) => m_cardInfo?.locked = isLocked;

        [Unused]
        public bool F_IsLock() => m_cardInfo?.locked == true;
    }
}
