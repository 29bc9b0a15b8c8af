using static Fernreach.Tables.Creatures.PBCardAblityType;

namespace Fernreach.Client.Creatures.Rerolling;

/// <summary>Shows a creature's values beside their saved copy, and saves or restores it. The reset panel hears the replies.</summary>
public class JxCharacterCopyValue : Component
{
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
    private JxUICharacterResetPanel Host => Object.GetInParents<JxUICharacterResetPanel>()!;
    private Card Card => Host.F_GetShowCard();
    private bool HasCopy => Card.individualAbilitiesHistory.Count > 0;

    public void Show()
    {
        (m_currMeshMode.m_abilityList, m_copyMeshMode.m_abilityList) = (CurrentValues, SavedValues);
        m_currMeshMode.SetAbilityPoint();
        m_copyMeshMode.SetAbilityPoint();
        SetCopyActive(HasCopy);
    }

    public void SetCopyActive(bool active)
    {
        m_nullCopyState.SetActive(!active);
        m_restoreValueBtn.SetActive(active);
        m_copyAbilityLabel.SetActive(active);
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

    private void Ask(string titleKey, string questionKey, string unchangedKey, ProtocolId id, object request)
    {
        JxQueryWindow.ShowQueryWindow(
            Localization.Get(titleKey),
            Localization.Get(questionKey),
            null,
            null,
            Send,
            null
        );

        void Send()
        {
            if (HasCopy && CurrentValues.SequenceEqual(SavedValues))
                JxPopupWindow.ShowText(unchangedKey);
            else
                HttpMgr.HttpCmdWaitingRequest(id, request);
        }
    }

    private void CloseListen()
    {
        Object.SetActive(false);
        Host.m_abilityMode.SetActive(true);
    }
}
