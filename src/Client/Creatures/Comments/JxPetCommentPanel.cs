namespace Fernreach.Client.Creatures.Comments;

/// <summary>The comments on a species.</summary>
public partial class JxPetCommentPanel : Component
{
    public static void Create(List<CommentInfo> comments, int cardId) => Pending.Feature();
}
