namespace Fernreach.Client.Creatures.Obtaining;

/// <summary>Presents a creature that the player has just obtained.</summary>
public partial class JxGetCharacterWindow : Component
{
    public static void Create(Card card, string name, Callback? confirmCallback, Callback? cancelCallback) =>
        Pending.Feature();

    public static void Create(
        Card card,
        string name,
        Callback? confirmCallback,
        Callback? cancelCallback,
        bool isSendToEmail
    ) => Pending.Feature();

    public static void CreateAndHideFreeBtn(Card card, string name, Callback? confirmCallback) => Pending.Feature();
}
