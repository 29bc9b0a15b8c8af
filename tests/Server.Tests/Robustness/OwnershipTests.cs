/*
 * Sends requests that name the victim's creature from the thief's account and collects the answers
 * that are not one of three known refusals. For each handler outside NameNoCreature the message
 * comes from SpelledOut if its id is listed there; otherwise NamingTheirs builds one from the
 * handler's parameter type by reflection. SpelledOut also prepares the thief's auction, missions
 * and battle, so it has to run before the first of these requests goes out. A second test covers
 * orders, whose handler the first one leaves out.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Robustness;

/// <summary>
/// Every request that can name a creature is sent with another player's, and must be refused for that very reason.
/// Instance ids are the 64-bit fields, so a new handler is covered without a line here.
/// </summary>
public sealed class OwnershipTests : IDisposable
{
    private const int Coach = 110900028;
    private const int Tonic = 100300001;
    /// <summary>
    /// The answer must equal one of these three texts exactly, so a change to the server's wording
    /// has to be made here too.
    /// </summary>
    private const string NotYours = "That creature is no longer with you.";
    private const string NotInTeam = "Only a member of your team can follow you.";
    private const string NotShared = "That creature is no longer on show.";

    /// <summary>Their 64-bit fields are times, tasks, orders, lots, letters, applications, comments, runes, eggs and nests, or creatures that are lent or that the server does not read.</summary>
    private static readonly ProtocolId[] NameNoCreature =
    [
        E_DEVICE_ACTIVE_21000,
        E_RENOUNCE_REWARD_TASK_8006,
        E_REFRESH_TASK_8011,
        E_SEVEN_TARGET_GET_REWARD_251103,
        E_CHARGING_AUTH_REQ_1803,
        E_COMMENT_OPERATION_1492,
        E_RECHARGE_MAILBOX_MSG_5103,
        E_RECHARGE_MAILBOX_MSG_5104,
        E_REFUSE_FRIEND_MSG_5206,
        E_CONFIRM_FRIEND_MSG_5207,
        E_MOUNT_UNLOCK_MOUNT_1442,
        E_START_BATTLE_1202,
        E_APPEAR_PET_2007,
        E_DATLYBOSS_START_FIGHT_251069,
        E_DUPCIONOREXP_CHALLENGE_251072,
        E_DEVICE_ANIMAT_22010,
        E_MYTHICAL_ANIMAL_BATTLE_RESULT_22011,
        E_HATCH_EGG_HANDLE_252092,
        E_PET_HATCH_ACCEPT_APPLICATION_1474,
        E_PET_HATCH_GET_1475,
        E_PET_HATCH_CANCEL_1476,
        E_PET_HATCH_IMMEDIATE_1478,
        E_PET_HATCH_SHOW_1484,
        E_EADEAVOR_GETDOWN_1703,
        E_EADEAVOR_STRONG_1704,
        E_EADEAVOR_Fuse_1706,
        E_JDLS_PVP_251129,
        E_JDLS_PVP_251130,
        E_FairBattle_253003,
        E_FairBattle_253005,
        E_AUCTION_BID_5000013,
        E_AUCTION_CANCEL_SELL_5000014,
        E_AUCTION_CHECK_PET_INFO_5000015,
        E_FRIEND_FIGHT_5230,
    ];

    private readonly TestServer _host = new();
    private readonly TestClient _thief;
    private readonly TestClient _victim;
    /// <summary>
    /// A creature of the thief's own, for requests that need one beside the victim's, such as a
    /// pair for breeding.
    /// </summary>
    private readonly long _mine;
    private readonly long _theirs;

    public OwnershipTests()
    {
        (_victim, _thief) = (_host.Join(PreparedSave.WellStocked, "Odo"), _host.Join(PreparedSave.WellStocked));
        (_theirs, _mine) = (
            Of(_victim, player => player.Get<Roster>().All[^1].id),
            Of(_thief, player => player.Get<Roster>().All[0].id)
        );
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void No_handler_accepts_another_players_creature()
    {
        // A lookup keeps several messages for one id, as E_BATTLE_RESULT_1203 needs, one for
        // currCard and one for usedItem. It is read only for the handlers in the loop, so a
        // spelled-out request is not sent if its id is in NameNoCreature.
        var spelledOut = SpelledOut().ToLookup(request => request.Id, request => request.Message);
        List<string> accepted = [];
        foreach (var (id, handler) in Registry.Handlers.ExceptBy(NameNoCreature, entry => entry.Key))
        {
            // NamingTheirs gives null for a parameter without 64-bit fields, and OfType drops it
            // below, so such a handler is sent nothing.
            var requests = spelledOut.Contains(id) ? spelledOut[id] : [NamingTheirs(handler.Parameter)];
            foreach (var request in requests.OfType<object>())
            {
                // The frame with the request's own id and a code other than 0 is the refusal. If
                // there is none, the request counts as accepted and is reported with "no refusal".
                var refusal = _thief.Send(id, request).Find(frame => frame.Id == id && frame.Code != 0);
                var reason = refusal is null ? "no refusal" : CmdSerializer.Deserialize<ErrSC>(refusal.Body).msg;
                if (reason is not (NotYours or NotInTeam or NotShared))
                    accepted.Add($"{id} {request.GetType().Name}: {reason}");
            }
        }
        // Failures are gathered first, so that one run names them all.
        Assert.True(accepted.Count == 0, string.Join('\n', accepted));
    }

    /// <summary>
    /// The thief has both the order's id and its token, so what must refuse the request is that the
    /// order belongs to someone else.
    /// </summary>
    [Fact]
    public void Nobody_verifies_another_players_order_even_with_its_token()
    {
        var order = Of(_victim, player => player.Get<Orders>().Place(goodsId: 1));
        _thief.Refused(E_CHARGING_AUTH_REQ_1803, new VerifyOrderCS { orderId = order.orderId, ext = $"||{order.ext}" });
    }

    /// <summary>The requests that need more than the id to get as far as the creature, or that name several.</summary>
    private IEnumerable<(ProtocolId Id, object? Message)> SpelledOut()
    {
        var request = Of(_thief, player =>
            player.Get<TaskLog>().State.Tasks.First(task => task.Kind == TaskKind.TASK_TYPE_CATCH)
        ).id;
        _thief.EnterAuction().Send(E_SEND_TASK_251144);
        var mission = Of(_thief, player => player.Get<DispatchBoard>().State.Slots[0].MissionId);
        // A battle has to be under way, so that the results sent under E_BATTLE_RESULT_1203 are
        // read as far as their creatures.
        _thief.Ask<StartLevelSC>(E_START_BATTLE_1202, new StartLevelCS { levelId = Coach });
        // Where a request has two places for a creature, each is tried: E_HATCH_INCUBATE_252091 is
        // sent once with the victim's creature as the female and once as the male.
        return
        [
            (E_UPDATE_BACKPACK_7002, new OpenItemMsgCS { itemId = Tonic, cardPId = _theirs }),
            (E_BATTLE_RESULT_1203, new PassLevelCS { currCard = { new() { cardId = _theirs } } }),
            (E_BATTLE_RESULT_1203, new PassLevelCS { usedItem = { new() { cardId = _theirs } } }),
            (E_COMPLETE_TASK_8002, new CompleteTaskCS { id = request, usingIds = { _theirs } }),
            (E_TASK_COMMINT_PET_8012, new CatchTaskSubmitCardCS { taskId = request, cardIds = { _theirs } }),
            (E_SEND_TASK_251145, new startSendTaskCS { sendTaskId = mission, cardIdList = { _mine, _theirs } }),
            (E_LAST_CHAT_MSG_5007, new ItemExhibitionCS { itemType = ChatRules.SharedCreature, petId = _theirs }),
            (E_LAST_CHAT_MSG_5008, new ItemExhibitionInfoCS { targetId = _victim.PlayerId, petId = _theirs }),
            (E_HATCH_INCUBATE_252091, new StartIncubateCS { maleId = _mine, femaleId = _theirs }),
            (E_HATCH_INCUBATE_252091, new StartIncubateCS { maleId = _theirs, femaleId = _mine }),
            (E_SELECTION_EVO_1417, new CardBranchSelectCS { cardId = (int)_theirs }),
            (
                E_UPDATE_FORMATION_1502,
                new UpdateFormationCS
                {
                    formations =
                    {
                        new() { type = (int)TeamType.E_TYPE_PVE, info = FormationText.Write([_mine, _theirs]) },
                    },
                }
            ),
            (E_CHARACTER_IMPROVE_1403, new CardStrengthenCS { cardId = _mine, usingCardIds = { _theirs } }),
            (
                E_CHARACTER_AWAKE_1415,
                new CardAwakenCS
                {
                    type = (int)AwakeningAction.Feed,
                    awakenCardId = _mine,
                    swallowCardId = { _theirs },
                }
            ),
        ];
    }

    /// <summary>A request with the victim's creature in every 64-bit field; null if it has none.</summary>
    private object? NamingTheirs(Type? type)
    {
        if (type == typeof(long))
            return _theirs;
        // Only protobuf message types are searched further; a missing type, an int or a string
        // yields null.
        if (type?.IsSubclassOf(typeof(ProtoBuf.Extensible)) != true)
            return null;
        var (record, namesOne) = (Activator.CreateInstance(type), false);
        foreach (var field in type.GetProperties())
        {
            // A property without a setter holds a list that exists already, so the value is added
            // to it; others are set. A long field becomes _theirs, a list of long gets _theirs as
            // its one element, and a nested message is filled by the recursive call, or left alone
            // if it has no 64-bit field.
            var list = field.CanWrite ? null : field.GetValue(record) as IList;
            if (
                NamingTheirs(list is null ? field.PropertyType : field.PropertyType.GenericTypeArguments[0])
                is not { } value
            )
                continue;
            namesOne = true;
            if (list is null)
                field.SetValue(record, value);
            else
                list.Add(value);
        }
        return namesOne ? record : null;
    }

    private T Of<T>(TestClient client, Func<Player, T> read) => _host.Server.Edit(client.PlayerId, read);
}
