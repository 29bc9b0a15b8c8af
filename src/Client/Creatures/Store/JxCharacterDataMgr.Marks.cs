/*
 * Picks the sprites, colours and texts that show a creature's health, status, sex, element and
 * skill type, and shifts the textures that make up a model's face. Callers hand in their widgets
 * and the methods write to them at once; no link between widget and creature is kept, so a changed
 * card needs another call. Health runs from a card through UpdateCharacterHpSlider to SetHpSlider
 * and on to SetHpBarSprite. Status marks meet in ShowStatusMark, and status plates and text
 * colours in StatusLook. The state shared between calls is FaceOffsets, which holds texture
 * offsets already parsed.
 */
using static Fernreach.Tables.Creatures.JxRBElementType;

namespace Fernreach.Client.Creatures.Store;

public partial class JxCharacterDataMgr
{
    // Every follower in view changes its face each time it sets off.
    private static readonly Dictionary<string, Vector2> FaceOffsets = [];

    /// <summary>Stands in for a status on the creature that is fighting.</summary>
    public const int InBattleStatus = 99999;

    /// <summary>
    /// A bound belongs to the band above it: 0.45 is still green, 0.15 is still yellow, and 0.149
    /// is red.
    /// </summary>
    private const float HealthyShare = 0.45f;
    private const float CriticalShare = 0.15f;

    public static void SetHpBarSprite(Sprite sprite, float hpPercent) =>
        sprite.SpriteName = hpPercent switch
        {
            >= HealthyShare => "hp_bar_green",
            < CriticalShare => "hp_bar_red",
            _ => "hp_bar_yellow",
        };

    [Unused]
    public static void SetSmallHpBarSprite(Sprite sprite, float hpPercent) => SetHpBarSprite(sprite, hpPercent);

    /// <summary>
    /// Value and colour are set in one call so that they agree. A slider whose fill is not a Sprite
    /// still moves, but is not recoloured.
    /// </summary>
    public static void SetHpSlider(Slider slider, float percent)
    {
        slider.Value = percent;
        if (slider.Fill is Sprite fill)
            SetHpBarSprite(fill, percent);
    }

    public static void SetSmallHpSlider(Slider slider, float percent) => SetHpSlider(slider, percent);

    /// <summary>
    /// Looks the species up because the share of HP is worked out from the card and its species
    /// together. A null slider is skipped, so a view without a bar can call this too.
    /// </summary>
    public static void UpdateCharacterHpSlider(Slider? slider, Card card)
    {
        if (slider != null)
            SetHpSlider(slider, GetCurrCardHpPercent(card, SpeciesOf(card)));
    }

    public static void SetDebuffBgSpriteName(Sprite sprite, BuffType buffType) =>
        sprite.SpriteName = StatusLook(buffType).Plate;

    public static Color GetBuffTextColor(BuffType buffType) => StatusLook(buffType).Text;

    /// <summary>
    /// The same number picks the sprite and the text key, so a new status needs both a spe_status_
    /// sprite and a STATUS_TYPE_ text.
    /// </summary>
    public static void SetStatusSet(Sprite sprite, int buffType)
    {
        ShowStatusMark(sprite, buffType);
        if (sprite.GetInChildren<Label>() is not { } label)
            return;
        label.Text = JxLocalization.Get($"STATUS_TYPE_{buffType}");
        // The label is switched off after it gets its text, so a caller that wants the words shown
        // has to enable it.
        label.Enabled = false;
    }

    /// <summary>Shows that a creature has fainted, or its first lasting status, or nothing.</summary>
    public static void SetCharacterBuffState(Sprite sprite, Card card)
    {
        // Fainting is tested first: a creature with 0 HP and a burn shows Dead. The last branch
        // hides the sprite's object, and ShowStatusMark switches it on again, so one sprite can be
        // reused as the card changes.
        if (card.hp == 0)
            ShowStatusMark(sprite, (int)BuffType.Dead);
        else if (card.buff is [var first, ..])
            ShowStatusMark(sprite, first.buffId);
        else
            sprite.SetActive(false);
    }

    /// <summary>
    /// The flag for no sex outranks the number, and a number other than E_MALE gives the female
    /// sprite.
    /// </summary>
    public static void SetSexSprite(Sprite sprite, int sex, bool isNullSex)
    {
        sprite.SpriteName =
            isNullSex ? "sex_null"
            : sex == (int)SexType.E_MALE ? "male"
            : "female";
        // Has to follow the new name, because the native size is that of the picture now chosen.
        sprite.SetNativeSize();
    }

    [Unused]
    public static SexType GetSex(int sex, bool isNullSex) => isNullSex ? SexType.E_NULL : (SexType)sex;

    [Unused]
    public static SexType GetSex(Card card, JxLocalCharacterInfo? info) =>
        GetSex(card.gender, info?.m_isNullSex ?? false);

    [Unused]
    public static SexType GetSex(Card card) => GetSex(card, SpeciesOf(card));

    [Unused]
    public static SexType GetSex(JxCharacterEntity entity) => GetSex(entity.m_cardInfo, entity.m_localCharacter);

    /// <summary>
    /// E_TYPE_SPECIAL and unknown values share the last arm here, whereas GetAttrTypeText tells
    /// them apart.
    /// </summary>
    public static string GetAttrTypeSpriteName(AttrType type) =>
        type switch
        {
            AttrType.E_TYPE_PHYSICAL_ATK => "type_physical",
            AttrType.E_TYPE_MAGICAL_ATK => "type_magical",
            AttrType.E_TYPE_DEFENCE => "type_defence",
            _ => "type_special",
        };

    [Unused]
    public static string GetAttrTypeText(AttrType attrType) =>
        JxLocalization.Get(
            attrType switch
            {
                AttrType.E_TYPE_PHYSICAL_ATK => "PHYSICAL_ATK_TYPE",
                AttrType.E_TYPE_MAGICAL_ATK => "MAGICAL_ATK_TYPE",
                AttrType.E_TYPE_DEFENCE => "DEFENCE_TYPE",
                AttrType.E_TYPE_SPECIAL => "SPECIAL_TYPE",
                _ => "WRONG_TYPE",
            }
        );

    /// <summary>Fills whichever of an element's plate, symbol and name are present.</summary>
    public static void SetElementSet(Sprite? background, Sprite? symbol, Label? name, int eleType)
    {
        background.OrNull()?.SpriteName = $"skill_small_bg{eleType}";
        symbol.OrNull()?.SpriteName = $"element_{eleType}";
        name.OrNull()?.Text = JxLocalization.Get($"ELEMENT_TYPE_EX_{eleType}");
        // Called for the outline it puts on the name; the colour it returns is not needed here.
        GetElementColor((JxRBElementType)eleType, name);
    }

    /// <param name="label">Gets an outline in the same colour.</param>
    public static Color GetElementColor(JxRBElementType element, Label? label = null)
    {
        // Flying and steel share one colour, and an element without an arm gets the last one
        // instead of failing.
        var color = Color.FromRgb(
            element switch
            {
                E_NORMAL => 0x5F5E5E,
                E_FIGHTING => 0x943737,
                E_FLYING or E_STEEL => 0x61616B,
                E_POISON => 0x8630AD,
                E_GROUND => 0x974A27,
                E_ROCK => 0xA06F12,
                E_GHOST => 0x483098,
                E_FIRE => 0xA63E0A,
                E_WATER => 0x136479,
                E_GRASS => 0x0C7543,
                E_ELECTRIC => 0xB1881B,
                E_PSYCHIC => 0xC95C40,
                E_ICE => 0x4A9E9A,
                E_DRAGON => 0x152785,
                E_DARK => 0x78341B,
                E_FAIRY => 0xD040A2,
                _ => 0x587715,
            }
        );
        if (label != null)
            (label.Effect, label.EffectColor) = (TextEffect.Outline, color);
        return color;
    }

    /// <summary>Gives a model a facial expression.</summary>
    public static void SetEmoji(SurfaceRenderer[]? renderers, EmojiType type)
    {
        // Without renderers, or with a type outside the list of faces, the model keeps the
        // expression it has.
        if (
            renderers == null
            || JxSkillDataMgr.SharedInstance.GetEmojiInfoList()?.ElementAtOrDefault((int)type) is not { } face
        )
            return;
        ShiftTexture(renderers, "Eye", face.m_eyeUV);
        // A face may come without a mouth offset; the mouth then stays as the previous expression
        // left it.
        if (!string.IsNullOrEmpty(face.m_mouthUV))
            ShiftTexture(renderers, "Mouth", face.m_mouthUV);
    }

    /// <summary>
    /// A caller that already holds the species passes it to save the lookup, and cardId is then
    /// ignored.
    /// </summary>
    public float F_GetScaleByCardIdAndUI(int cardId, enScaleUI uiType, JxLocalCharacterInfo? cardInfo = null) =>
        Table.ScaleOf(cardInfo ?? GetLocalCharacter(cardId), uiType);

    private static void ShiftTexture(SurfaceRenderer[] renderers, string feature, string offset)
    {
        // Stops at the first renderer whose object name contains the feature, with case respected,
        // so a second "Eye" renderer on the model would not move.
        foreach (var renderer in renderers)
        {
            if (!renderer.Object.Name.Contains(feature))
                continue;
            // The offset's text is the key, so eyes and mouths of different models with equal text
            // share one parsed vector.
            if (!FaceOffsets.TryGetValue(offset, out var parsed))
                FaceOffsets[offset] = parsed = JxUtils.ParseVector2(offset);
            renderer.Material.TextureOffset = parsed;
            return;
        }
    }

    private static void ShowStatusMark(Sprite sprite, int buffType)
    {
        sprite.SetActive(true);
        // InBattleStatus has a sprite name of its own; other numbers go straight into the name, so
        // 3 gives spe_status_3.
        sprite.SpriteName = buffType == InBattleStatus ? "spe_status_battle" : $"spe_status_{buffType}";
    }

    /// <summary>
    /// Plate and text colour sit in one row so that both public methods agree on a status; statuses
    /// without an arm share the neutral last row.
    /// </summary>
    private static (string Plate, Color Text) StatusLook(BuffType status) =>
        status switch
        {
            BuffType.Burn => ("buff_bg_05", Color.FromBytes(213, 59, 59)),
            BuffType.Freeze => ("buff_bg_01", Color.FromBytes(47, 169, 177)),
            BuffType.Paralysis => ("buff_bg_02", Color.FromBytes(144, 87, 16)),
            BuffType.Poison => ("buff_bg_04", Color.FromBytes(106, 50, 163)),
            BuffType.Sleep => ("buff_bg_03", Color.FromBytes(66, 108, 176)),
            _ => ("buff_bg_00", Color.FromBytes(84, 69, 121)),
        };
}
