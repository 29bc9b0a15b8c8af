namespace Fernreach.Tables.Social;

/// <summary>Letters that the mailbox knows by their title.</summary>
public static class LetterTitles
{
    /// <summary>It holds no gift, but the code for one.</summary>
    public const string InvitationCode = "A code worth a gift";
}
