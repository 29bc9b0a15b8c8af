/*
 * Reads a creature's values and their saved copy from the character store in one fixed order and
 * draws each set on its own radar. The reset panel calls Show when it opens this view. Saving and
 * restoring both go through Ask, which questions the player, compares the two sets and sends the
 * request. The panel then handles the reply, moving the radar that was behind and showing the copy
 * widgets through SetCopyActive.
 */
using static Fernreach.Tables.Creatures.PBCardAblityType;

namespace Fernreach.Client.Creatures.Rerolling;

/// <summary>Shows a creature's values beside their saved copy, and saves or restores it. The reset panel hears the replies.</summary>
public class JxCharacterCopyValue : Component
{
    /// <summary>
    /// The radars take bare lists, so position alone ties a value to its stat. Current, saved and
    /// zero values must share this order, or the comparison in IsCopyAbility would pair different
    /// stats.
    /// </summary>
    private static readonly PBCardAblityType[] LabelOrder =
    [
        E_HP,
        E_SPECIAL_DMG,
        E_SPECIAL_DEF,
        E_SPEED,
        E_PHYDEF,
        E_PHYDMG,
    ];

    [Bound]
    public JxCharacterResetValueMgr m_currMeshMode = null!;

    [Bound]
    public JxCharacterRestoreValueMgr m_copyMeshMode = null!;

    [Bound]
    public SceneObject m_restoreValueBtn = null!,
        m_nullCopyState = null!,
        m_copyAbilityLabel = null!;

    public List<int> CurrentValues =>
        [.. LabelOrder.Select(stat => JxCharacterDataMgr.SharedInstance.GetPbCardAblity(Card, stat))];

    private List<int> SavedValues =>
        [.. LabelOrder.Select(stat => JxCharacterDataMgr.SharedInstance.GetPbCardCopyAblity(Card, stat))];
    private JxUICharacterResetPanel m_resetPanel => Object.GetInParents<JxUICharacterResetPanel>()!;
    private Card Card => m_resetPanel.F_GetShowCard();
    private bool HasCopy => Card.individualAbilitiesHistory.Count > 0;

    public void Show()
    {
        Draw(m_currMeshMode, CurrentValues);
        if (!HasCopy)
        {
            NullCopyState();
            return;
        }
        SetCopyActive(true);
        Draw(m_copyMeshMode, SavedValues);
    }

    /// <summary>Saving or restoring would change something. The records are compared, as the radars may be moving.</summary>
    public bool IsCopyAbility() => !HasCopy || !CurrentValues.SequenceEqual(SavedValues);

    public void SetCopyActive(bool active)
    {
        m_nullCopyState.SetActive(!active);
        m_restoreValueBtn.SetActive(active);
        m_copyAbilityLabel.SetActive(active);
    }

    private static void Draw(ValueRadar radar, List<int> values)
    {
        radar.m_abilityList = values;
        radar.SetAbilityPoint();
    }

    private void NullCopyState()
    {
        SetCopyActive(false);
        // One zero per stat flattens the copy radar, which would otherwise keep the shape of a
        // creature shown earlier.
        Draw(m_copyMeshMode, [.. LabelOrder.Select(_ => 0)]);
    }

    private void CopyListen() =>
        Ask(
            "VALUE_COPY",
            "IS_VALUE_COPY",
            "COPYED",
            ProtocolId.E_COPY_ABILITY_1426,
            new BackupIndividualAbilitiesCS { cardId = Card.id }
        );

    private void RestoreListen() =>
        Ask(
            "VALUE_RESTORE",
            "IS_VALUE_RESTORE",
            "RESTOREED",
            ProtocolId.E_RESTORE_ABILITY_1427,
            new RestoreIndividualAbilitiesCS { cardId = Card.id }
        );

    /// <summary>
    /// The request is built with its card id before the window opens, but the comparison waits
    /// until the player confirms and so uses the values of that moment.
    /// </summary>
    private void Ask(string titleKey, string questionKey, string unchangedKey, ProtocolId id, object request)
    {
        JxQueryWindow.ShowQueryWindow(
            Localization.Get(titleKey),
            Localization.Get(questionKey),
            Localization.Get(titleKey),
            null,
            Send,
            null
        );

        void Send()
        {
            // Without a copy the test passes and the request goes out. With a copy equal in all
            // six values, only the "unchanged" text appears.
            if (!IsCopyAbility())
                JxPopupWindow.ShowText(unchangedKey);
            else
                HttpMgr.HttpCmdWaitingRequest(id, request);
        }
    }

    private void CloseListen()
    {
        Object.SetActive(false);
        m_resetPanel.m_abilityMode.SetActive(true);
    }
}
