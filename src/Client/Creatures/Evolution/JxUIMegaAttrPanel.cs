/*
 * Turns a list of mega effects into rows of icon, description and amount. Create loads the prefab
 * and hands the list to ShowPanel, which clones one row for each effect and asks GetIconName and
 * GetAttrInfo for its content. Merge is a separate step for the caller, to be done before Create
 * when several levels have added to the same kind of effect.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>Lists what a mega form has gained from its levels.</summary>
public class JxUIMegaAttrPanel : Component
{
    [Bound]
    public Grid m_uiGrid = null!;

    [Bound]
    public SceneObject m_attrItem = null!;

    public static void Create(List<JxLocalMegaEvoCntx.EffectInfo> effects) =>
        ResourceMgr.CreateUiPrefab<JxUIMegaAttrPanel>("MegaEvoAttrPanel").ShowPanel(effects);

    /// <summary>One new entry for each kind of effect, in which a factor has become the share that it adds.</summary>
    public static List<JxLocalMegaEvoCntx.EffectInfo> Merge(List<JxLocalMegaEvoCntx.EffectInfo> effects) =>
        [
            .. effects
                .GroupBy(row => (row.m_effectType, row.m_valueType))
                .Select(kind => new JxLocalMegaEvoCntx.EffectInfo
                {
                    m_effectType = kind.Key.m_effectType,
                    m_valueType = kind.Key.m_valueType,
                    m_val = kind.Sum(row =>
                        row is { m_valueType: (int)MegaEvoAddingType.E_PERCENT, m_val: > 1 } ? row.m_val - 1 : row.m_val
                    ),
                }),
        ];

    /// <summary>
    /// Rows are only added here, so it expects a fresh panel, such as Create gives it.
    /// </summary>
    public void ShowPanel(List<JxLocalMegaEvoCntx.EffectInfo> effects)
    {
        foreach (var effect in effects)
        {
            var type = (MegaEvoEffectType)effect.m_effectType;
            var row = m_attrItem.Instantiate().AttachTo(m_uiGrid.Object).Require<MegaAttrItem>();
            row.m_sprIcon.SpriteName = GetIconName(type);
            (row.m_lblDesc.Text, row.m_lblValue.Text) = GetAttrInfo(
                type,
                (MegaEvoAddingType)effect.m_valueType,
                effect.m_val
            );
            row.SetActive(true);
        }
        m_uiGrid.Arrange();
    }

    public void ClosePanel() => Object.Destroy();

    private static string GetIconName(MegaEvoEffectType type) =>
        type switch
        {
            MegaEvoEffectType.E_EX_ATK => "NG_BadgeIconAtk",
            MegaEvoEffectType.E_EX_DEF => "NG_BadgeIconDef",
            MegaEvoEffectType.E_EX_SATK => "NG_BadgeIconSa",
            MegaEvoEffectType.E_EX_SDEF => "NG_BadgeIconSd",
            MegaEvoEffectType.E_EX_SPD => "NG_BadgeIconSpeed",
            _ => "NG_BadgeIconTip",
        };

    private static (string Description, string Value) GetAttrInfo(
        MegaEvoEffectType type,
        MegaEvoAddingType valueType,
        double value
    )
    {
        // The effect type is a cast integer, so it can hold a value that the enum lacks. Such an
        // effect is logged and its row stays, with the default icon and empty texts.
        if (!Enum.IsDefined(type))
        {
            JxStringUtils.LogError($"There is no mega effect {type}.");
            return ("", "");
        }
        // The unlock type is tested first because its value is the id of a characteristic, not an
        // amount, whatever its value type says. A percentage is held as a share: factors of 1.2
        // and 1.1 leave Merge as about 0.3 and are shown as 30. Other values lose their fraction.
        var amount =
            type == MegaEvoEffectType.E_UNLOCK_CHARACTERISTIC
                ? Localization.Format(
                    "MEGA_EVO_ATTR_ADD_UNLOCK",
                    JxPropertyDataMgr.Instance.GetCharacteristicName((int)value)
                )
            : valueType == MegaEvoAddingType.E_PERCENT
                ? Localization.Format("MEGA_EVO_ATTR_ADD_TYPE_02", MathF.Round((float)value * 100))
            : Localization.Format("MEGA_EVO_ATTR_ADD_TYPE_01", (int)value);
        // The key takes the type's number with at least two digits, so type 3 reads
        // MEGA_EVO_ATTR_ADD_03.
        return (Localization.Get($"MEGA_EVO_ATTR_ADD_{(int)type:d2}"), amount);
    }
}

/// <summary>One row of <see cref="JxUIMegaAttrPanel"/>.</summary>
public class MegaAttrItem : Component
{
    [Bound]
    public Sprite m_sprIcon = null!;

    [Bound]
    public Label m_lblDesc = null!;

    [Bound]
    public Label m_lblValue = null!;
}
