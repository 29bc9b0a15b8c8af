namespace Fernreach.Client.Login.Creation;

/// <summary>The part of the creation scene to which a line of dialogue belongs.</summary>
public enum CreationLoginType
{
    None,
    FirstStepType,
    SecondSteType,
}

/// <summary>A dialogue box of the login scene. It starts hidden, and types each line letter by letter.</summary>
public abstract class TypedDialogBox : Component
{
    [Bound]
    protected Label CurTxtLabel = null!;

    [Bound]
    protected Typewriter CurTypewriterEffect = null!;

    protected static string FirstStepLine(int index) => Localization.Get("LOGIN_DIALOG_FIRST_" + index);

    protected static string SecondStepLine(int index) => Localization.Get("LOGIN_DIALOG_SECOND_" + index);

    /// <param name="isOver">The last line of a sequence leaves the box as it is.</param>
    protected void Type(string line, bool isOver)
    {
        CurTypewriterEffect.Enabled = true;
        if (!isOver)
            Object.SetActive(true);
        CurTxtLabel.Text = line;
        CurTypewriterEffect.Restart();
    }

    protected void Hide() => Object.OrNull()?.SetActive(false);
}
