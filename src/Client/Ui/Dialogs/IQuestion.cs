namespace Fernreach.Client.Ui.Dialogs;

/// <summary>A window that asks or tells the player something in words, which are what the log has of it.</summary>
public interface IQuestion;
