/*
 * Greys and restores sprites, dresses buttons for one of three states, and adds star icons.
 * Greying and restoring both pick their sprites through SpritesOf, so they follow the same
 * exclusion rule. SetButtonState first brings the button back to its ungreyed look and then
 * applies the state, which lets one button go from any state to any other.
 */
namespace Fernreach.Client.Util.Helpers;

public static partial class JxCommon
{
    public const string BTN_ACTIVE = "btn_bg_blue";
    public const string BTN_NO_ACTIVE = "btn_bg_red";

    public enum BtnState
    {
        BTN_STATE_CONFIRM,
        BTN_STATE_CANCEL,
        BTN_STATE_GRAY,
    }

    /// <summary>Greys every active sprite below an object, except those whose object is named <paramref name="exclude"/>.</summary>
    public static void SetAllSpriteGray(SceneObject gameObject, string? exclude = null) =>
        SpritesOf(gameObject, exclude).ForEach(sprite => sprite.SetGray());

    /// <summary>
    /// Pass the same exclude as for SetAllSpriteGray to reach the same sprites.
    /// </summary>
    [Unused]
    public static void ResetAllSpriteGray(SceneObject gameObject, string? exclude = null) =>
        SpritesOf(gameObject, exclude).ForEach(sprite => sprite.ResetOriginAtlas());

    [Unused]
    public static void SetButtonState(Sprite btn, BtnState btnState, string btnContent, bool isActiveRedPoint = false)
    {
        // The button must have a label somewhere below it, hidden or not; without one the next
        // line throws.
        var label = btn.GetInChildren<Label>(includeInactive: true)!;
        label.SetActive(true);
        (label.Text, label.Gradient, label.Effect) = (btnContent, true, TextEffect.Outline);
        // This comes before the switch, so that a button greyed by an earlier call regains its
        // colours; the grey state then greys it again.
        btn.ResetOriginAtlas();
        btn.Object.Find("RedPoint")?.SetActive(isActiveRedPoint);
        switch (btnState)
        {
            // The constant names do not follow the states: confirm takes the red sprite of
            // BTN_NO_ACTIVE, cancel the blue one of BTN_ACTIVE.
            case BtnState.BTN_STATE_CONFIRM:
                Paint(BTN_NO_ACTIVE, Color.FromBytes(254, 183, 78), Color.FromBytes(72, 54, 25));
                break;
            case BtnState.BTN_STATE_CANCEL:
                Paint(BTN_ACTIVE, Color.FromBytes(65, 194, 254), Color.FromBytes(25, 56, 72));
                break;
            // The sprite name stays as it was, so the button is a grey version of whatever it
            // showed before.
            case BtnState.BTN_STATE_GRAY:
                (label.Gradient, label.Effect, btn.Color) = (false, TextEffect.None, Color.White);
                btn.SetGray();
                break;
        }

        void Paint(string sprite, Color bottom, Color outline)
        {
            (label.GradientTop, label.GradientBottom, label.EffectColor) = (Color.White, bottom, outline);
            btn.SpriteName = sprite;
            // The button component keeps a sprite name of its own for its normal state, which has
            // to match the one just shown.
            btn.GetInParents<Button>()?.NormalSprite = sprite;
        }
    }

    /// <summary>Adds stars for the parent's grid to lay out; a size of 0 keeps the template's.</summary>
    public static void SetStarIcons(int starLv, SceneObject parent, int dimensions = 0)
    {
        // A level of 0 or less adds nothing. Stars already there stay, and numbering restarts at
        // Star0 on each call.
        for (var index = 0; index < starLv; index++)
        {
            var star = ResourceMgr.CreateUiPrefab<Sprite>("StarSprite");
            star.Object.AttachTo(parent).Name = "Star" + index;
            star.SetActive(true);
            if (dimensions > 0)
                star.Size = new Vector2(dimensions);
        }
    }

    /// <summary>
    /// Only the sprite's own object is compared by name, so sprites below an excluded object are
    /// still returned.
    /// </summary>
    private static List<Sprite> SpritesOf(SceneObject root, string? exclude) =>
        root.GetAllInChildren<Sprite>().FindAll(sprite => sprite.Object.Name != exclude);
}
