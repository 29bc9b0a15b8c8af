/*
 * Presents hatchlings one after another, each as a closed egg that is opened by the player.
 * SetData creates the lasting background and effects, and ResetInfo prepares an egg. Open plays
 * the egg and reveals the creature; OnClickConfirm then drops the front card and either resets for
 * the next or closes. The front card is the current hatchling throughout, so JxPetHatchPanel can
 * append more while the window is open.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>An egg for each hatchling of a queue, which opens at a touch.</summary>
public sealed class JxPetHatchSuccessPanel : WindowPopupBase
{
    private const float BurstLead = 0.8f;
    private const float BurstSeconds = 0.5f;

    [Bound]
    private EggModel m_egg = null!;

    [Bound]
    private Picture m_background = null!;

    [Bound]
    private Label m_caption = null!;

    [Bound]
    private SceneObject m_modelRoot = null!,
        m_closed = null!,
        m_opened = null!,
        m_effectRoot = null!,
        m_rareColour = null!;

    /// <summary>
    /// Set from the start of an opening until the next ResetInfo, so a second touch cannot start
    /// the routine again on the same egg.
    /// </summary>
    private bool ShowAnimation;

    private JxLocalCharacterInfo? Species => JxCharacterDataMgr.SpeciesOf(F_GetData().card[0]);

    public WP_PetHatchSuccessData F_GetData() => (WP_PetHatchSuccessData)v_Data;

    public override void SetData(WindowPopupModeBase data)
    {
        m_background.Texture = JxFileUtils.CreateTextureFromFile("PetHatchSuccess_Bg.png");
        JxEffectProperty.CreateUiEffect(m_closed, "Effects/Common/1100022");
        JxEffectProperty.CreateUiEffect(m_closed, "Effects/Common/1100023");
        JxEffectProperty.CreateUiEffect(m_opened, "Effects/Common/1100025");
        ResetInfo();
    }

    private void ResetInfo()
    {
        (ShowAnimation, m_closed.IsActive, m_opened.IsActive) = (false, true, false);
        m_modelRoot.DestroyChildren();
        m_egg.Show(Species?.m_rare ?? 0, "Hatch01");
    }

    private void OnPlayAnimation()
    {
        if (!ShowAnimation)
            StartRoutine(Open);
    }

    private IEnumerator Open()
    {
        (ShowAnimation, m_closed.IsActive) = (true, false);
        // If the call returns 2 seconds, the burst effect appears after 1.2 and the creature
        // replaces the egg at 1.7.
        yield return Wait.Seconds(m_egg.PlayEggModeAnimation("Hatch02", loops: false) - BurstLead);
        m_effectRoot.DestroyChildren();
        JxEffectProperty.CreateUiEffect(m_effectRoot, "Effects/Common/1100024");
        yield return Wait.Seconds(BurstSeconds);
        m_egg.SetActive(false);
        m_opened.SetActive(true);
        m_caption.Text = Localization.Format("NG_Pet_Hatch_Success_Tips01", Species?.m_name);
        m_rareColour.SetActive(Species?.IsRareColour == true);
        GrowthViews.ShowModel(m_modelRoot, F_GetData().card[0].cardId, enScaleUI.scalePetAttribute);
    }

    private void OnClickConfirm()
    {
        var queue = F_GetData();
        // The list must hold a card here. Removing it first makes Species and ResetInfo refer to
        // the next hatchling.
        queue.card.RemoveAt(0);
        if (queue.card.Count > 0)
        {
            ResetInfo();
            return;
        }
        F_Close();
        // Runs only once the queue is empty; JxPetHatchPanel uses it to ask for its next finished
        // entry.
        queue.OnClickBack?.Invoke();
    }
}
