namespace Fernreach.Client.Login.Creation;

/// <summary>The part of the opening to which a line of dialogue belongs.</summary>
public enum LoginDialogType
{
    None,
    FirstStepType,
    SecondSteType,
}
