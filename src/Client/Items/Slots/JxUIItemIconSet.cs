/*
 * Draws one item on a set of bound sprites. SetInfo picks one of three pictures (creature, book or
 * plain icon), then adds scale, amount and flags. Scale, tilt and flag are never reset here, so a
 * set serves a single item; JxUIItemBaseSlot.CreateIconSet makes a new one for each drawing. After
 * that only the amount changes, when the bag reports an update.
 */
namespace Fernreach.Client.Items.Slots;

/// <summary>What an item slot draws inside its frame: the icon or portrait, its marks and the amount.</summary>
public class JxUIItemIconSet : Component
{
    private const float RuneScale = 0.65f;
    private const float BookTilt = -9;
    private static readonly Vector2 PortraitSize = new(78, 75);
    private static readonly Vector2 BookPortraitSize = new(42, 42);

    [Bound]
    public Sprite m_bgSprite = null!;

    [Bound]
    public Sprite m_iconSprite = null!;

    [Bound]
    public Sprite m_maskSprite = null!;

    [Bound]
    public Sprite m_isNewSprite = null!;

    [Bound]
    public Label m_amountLabel = null!;

    [Bound]
    public Sprite m_itemFlagSprite = null!;

    [Bound]
    public SceneObject m_exchangeIcon = null!;

    /// <summary>The item whose held amount is shown; 0 for any other amount.</summary>
    private int _heldItemId;
    /// <summary>
    /// The amount text last written by this class, kept to notice when another writer has replaced
    /// it.
    /// </summary>
    private string _shownAmount = "";

    /// <summary>A count, shortened from the unit that the language gives.</summary>
    public static string AmountText(int count)
    {
        // A unit below 1 turns shortening off and keeps zero out of the division. With a unit of
        // 10000, 9999 stays as it is and 25000 becomes 2.5 followed by the Cold_Coin text.
        var unit = JxUtils.ParseInt(Localization.Get("Cold_Unit"));
        return unit < 1 || count < unit
            ? $"{count}"
            : FormattableString.Invariant($"{(float)count / unit}{Localization.Get("Cold_Coin")}");
    }

    public void SetInfo(JxUIItemBaseItem item)
    {
        var info = item.m_localItem;
        if (info.PicturesSpecies)
            ShowCreature(info);
        else if (info.m_bookType > 0)
            ShowBook(info);
        else
            SetIcon(
                JxAtlasResMgr.SharedInstance.GetItemAtlas(info),
                $"{(info.m_iconName > 0 ? info.m_iconName : info.m_id)}",
                false
            );
        if (info.Kind == ItemType.E_RUNE)
            m_iconSprite.Object.LocalScale = new(RuneScale);
        m_amountLabel.Text = _shownAmount = AmountText(item.m_pbItem.itemCount);
        // The amount follows the bag only if the bag's entry equals the stack shown. Any other
        // stack, such as an offered amount, gets 0 and keeps its number.
        _heldItemId = JxItemDataMgr.SharedInstance.GetPbItemInfo(info.m_id) == item.m_pbItem ? info.m_id : 0;
        // Comes after the picture because both flags use one sprite: on a piece this replaces a
        // contract or rein flag.
        if (info.m_isPiece)
            ShowFlag("plan_piece_flag");
        m_exchangeIcon.SetActive(info.Kind == ItemType.E_EXCHANGE_TYPE);
    }

    public void SetIcon(Atlas? atlas, string spriteName, bool isCharacter)
    {
        (m_iconSprite.Atlas, m_iconSprite.SpriteName) = (atlas, spriteName);
        // The native size depends on the sprite, so atlas and name have to be set first.
        if (isCharacter)
            m_iconSprite.Size = PortraitSize;
        else
            m_iconSprite.SetNativeSize();
    }

    [Unused]
    public void GrayIcon(bool isGrey) => m_iconSprite.Grey = isGrey;

    [Unused]
    public void SetIconGray() => m_iconSprite.Grey = m_itemFlagSprite.Grey = m_bgSprite.Grey = true;

    [Unused]
    public void FindSpriteSetGray(string childName) => Object.Find<Sprite>(childName)?.Grey = true;

    protected override void OnCreate() => this.WhileAlive.Add(JxMacro.CST_BACKPACK_ITEMS_UPDATE, ShowHeldAmount);

    /// <summary>Keeps the amount of a stack in the bag true, unless something else has been written in its place.</summary>
    private void ShowHeldAmount()
    {
        // Once a slot has written its own text, such as "3/5", the label differs from _shownAmount
        // and is left alone.
        if (_heldItemId != 0 && m_amountLabel.Text == _shownAmount)
            m_amountLabel.Text = _shownAmount = AmountText(
                JxItemDataMgr.SharedInstance.GetBackpackItemAmount(_heldItemId)
            );
    }

    private void ShowCreature(JxLocalItemInfo info)
    {
        // The "or" belongs to the pattern, so either kind gets its flag only if the portrait was
        // found.
        if (ShowPortrait(info.m_iconName) && info.Kind is ItemType.E_CONTRACT or ItemType.E_REIN)
            ShowFlag(info.Kind == ItemType.E_CONTRACT ? "contract_flag" : "rein_flag");
    }

    private void ShowBook(JxLocalItemInfo info)
    {
        m_bgSprite.SpriteName = $"book_{info.m_bookType}";
        // Replaces the 78 by 75 size that ShowPortrait has just set through SetIcon, so it must
        // follow that call.
        if (ShowPortrait(info.m_iconName))
            (m_iconSprite.Size, m_iconSprite.Object.LocalEulerAngles) = (BookPortraitSize, new(0, 0, BookTilt));
    }

    /// <summary>
    /// Returns false for an unknown species, with the icon sprite untouched, so callers can skip
    /// what they would add to a portrait.
    /// </summary>
    private bool ShowPortrait(int speciesId)
    {
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(speciesId) is not { } species)
        {
            Log.Error($"There is no species {speciesId} for an icon.");
            return false;
        }
        var atlas = JxAtlasResMgr.SharedInstance.GetCharacterPortraitAtlas(species.m_modelName, species.m_isFlash > 0);
        SetIcon(atlas, species.m_modelName, true);
        return true;
    }

    private void ShowFlag(string spriteName)
    {
        m_itemFlagSprite.SpriteName = spriteName;
        m_itemFlagSprite.SetNativeSize();
    }
}
