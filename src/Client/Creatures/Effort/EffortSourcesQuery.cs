namespace Fernreach.Client.Creatures.Effort;

/// <summary>Tells which elements bring practice in each stat, and offers the handbook, where they can be looked up.</summary>
public sealed class EffortSourcesQuery : QueryDialogBase<EffortSourcesQuery>
{
    public static void Ask(Callback openHandbook) =>
        _Create("EffortSources")
            .SetQuestion(
                Localization.Get("HARD_VALUE_GAIN"),
                Localization.Get("HARD_VALUE_GAIN_RULE"),
                Localization.Get("GO_GUIDE"),
                Localization.Get("CANCEL"),
                openHandbook,
                null
            );

    [ForgetsPlayer]
    private static void ForgetPlayer() => HideWindowProc();

    private void OnConfirm()
    {
        _HideWindowProc();
        m_confirmCallback?.Invoke();
    }

    private void OnCancel() => _HideWindowProc();
}
