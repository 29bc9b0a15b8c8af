namespace Fernreach.Server.Social.Chat;

/// <summary>
/// The player wants to share something that is neither an item nor a creature. The feature that owns it checks the
/// request and calls <see cref="Conversations.ShareHatch"/>.
/// </summary>
public sealed record ShareRequested(ItemExhibitionCS Request) : GameEvent;

// Lines that end in a link. They are built from the tables' names, for things that the sender owns.
public sealed partial class Conversations
{
    private static readonly SystemType CreatureSharing = GameSystem.CreatureSharing.Type();

    private bool _hasShared;

    /// <summary>Links an egg on the all-server channel, the only one where such a link can be followed.</summary>
    /// <param name="grade">1 to 6; it colours the name.</param>
    public void ShareHatch(string words, string speciesName, int grade, long hatchId)
    {
        var message = Link(ChatRules.SharedHatch, words, speciesName, grade);
        message.hatchId = hatchId;
        Post(ChatChannel.AllServer, 0, message);
    }

    public bool CanShare(Card card) => Get<Roster>().Species(card.cardId).m_rare > (int)PetRare.SPECIAL;

    [Handles(ProtocolId.E_LAST_CHAT_MSG_5007)]
    private void Share(ItemExhibitionCS request)
    {
        if (request.itemType == ChatRules.SharedItem)
            ShareItem(Get<Inventory>().Row(request.itemId));
        else if (request.itemType == ChatRules.SharedCreature)
            ShareCreature(Get<Roster>().Owned(request.petId));
        else
            Player.Raise(new ShareRequested(request));
        Require(_hasShared, "That cannot be shared.");
    }

    [Handles(ProtocolId.E_LAST_CHAT_MSG_5008)]
    private ItemExhibitionInfoSC ShowShared(ItemExhibitionInfoCS request)
    {
        var shared = Lines
            .Where(line => line.SenderId == request.targetId && line.Message.petId == request.petId)
            .OrderByDescending(line => line.Id)
            .FirstOrDefault();
        Require(shared?.Creature != null, "That creature is no longer on show.");
        return new() { cardInfo = shared.Creature };
    }

    private void ShareItem(JxLocalItemInfo item)
    {
        Require(Get<Inventory>().Count(item.m_id) > 0, "You do not have that item.");
        Require(item.m_qulity >= (int)ItemQuality.E_ORANGE, "Only the rarest items can be shown in the chat.");
        var message = Link(
            ChatRules.SharedItem,
            "Look at my ",
            item.m_name,
            item.m_qulity > (int)ItemQuality.E_ORANGE ? 2 : 1
        );
        message.itemId = item.m_id;
        ShowRealm(message);
    }

    private void ShareCreature(Card card)
    {
        Get<Levels>().RequireOpen(CreatureSharing);
        Require(CanShare(card), "Only epic or rarer creatures can be shared.");
        var species = Get<Roster>().Species(card.cardId);
        var message = Link(ChatRules.SharedCreature, "Meet my ", species.m_name, species.m_rare - (int)PetRare.SPECIAL);
        message.petId = card.id;
        ShowRealm(message).Creature = card;
    }

    /// <summary>The client cannot build a link's line, so the sender gets this one too.</summary>
    private SaidLine ShowRealm(ChatMsg message)
    {
        var line = TellRealm(message);
        Push(ProtocolId.E_GET_CHATTING_MSG_5001, new GetChatSC { worldChatList = { message } });
        return line;
    }

    /// <summary>Plus signs part the words, the name and the grade, so neither text may hold one.</summary>
    private ChatMsg Link(int kind, string words, string name, int grade)
    {
        _hasShared = true;
        return new() { msgType = kind, chatStr = $"{words.Replace("+", "")}+{name.Replace("+", "")}+{grade}" };
    }
}
