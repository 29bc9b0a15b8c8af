/*
 * Pins the wire format of CmdSerializer from both sides. Encodings lists messages with their exact
 * bytes, and the theory further down feeds in other valid forms and checks what is written back.
 * Between them, every known type is filled by RandomRecords and sent through a round trip, which
 * covers fields that no example names. The last tests cover bare values and enumeration values
 * that are not declared. Expected bytes are hex text throughout, converted by Hex.
 */
using System.Text.Json;

namespace Fernreach.Protocol.Tests;

public class RecordTests
{
    /// <summary>
    /// A negative number is extended to 64 bits and cut into groups of seven: nine FF bytes carry
    /// 63 bits and the final 01 carries the last one.
    /// </summary>
    private const string MinusOne = "FF FF FF FF FF FF FF FF FF 01";

    /// <summary>
    /// Each field starts with a tag, which is the field number times 8 plus the wire type. In "08
    /// AC 02" the tag 08 is field 1 as a varint, and 300 is 2 * 128 + 44, so the low group 44 goes
    /// first with its continuation bit set (AC), then 02. From field 16 on the tag itself takes two
    /// bytes: "90 04" is 16 + 4 * 128 = 528, which is field 66.
    /// </summary>
    private static readonly (object Message, string Bytes)[] Encodings =
    [
        // Bare values.
        (0, "08 00"),
        (300, "08 AC 02"),
        (true, "08 01"),
        (false, "08 00"),
        // Required numbers are always written, optional ones only when they are not zero.
        (new ItemMsg { itemId = 1001 }, "08 E9 07 10 00"),
        (
            new ItemMsg
            {
                itemId = 1001,
                itemCount = 5,
                itemRemain = 3,
            },
            "08 E9 07 10 05 18 03"
        ),
        (new IntMap(), "08 00 10 00"),
        (new HeartBeatCS(), ""),
        (new ServerStopSC(), "08 00"),
        (new Card(), "08 00 10 00 18 00 20 00 30 00 38 00 40 00 90 04 00 98 04 00 A0 04 00 A8 04 00 B0 04 00"),
        (new PlayerSceneInfo { id = 7 }, "08 07 18 00 20 00"),
        (new SceneSC { sceneId = 110600001 }, "08 C1 BE DE 34"),
        (new SceneStartBattleCS(), "08 00"),
        (new PickupItemCS { id = 3 }, "08 03"),
        (new UnlockSceneDialogCS { sceneDialogId = 12 }, "08 0C"),
        (new TeamPlayer { id = 5 }, "08 05 18 00 30 00 38 00 40 00"),
        (new TeamInfo(), "08 00 10 00 18 00 20 00 40 00 50 00"),
        (new TeamApplyCS { id = 300 }, "08 AC 02"),
        (new TeamWaitingListSC { diff = 2 }, "10 02"),
        (new TeamHasInvitedSC(), "08 00"),
        (new TeamOverCS(), ""),
        (new TeamOverCS { escape = true }, "08 01"),
        (new TeamMasterChangeCS { checkPointId = 5, diff = 1 }, "08 05 10 01"),
        (new TeamConfirmSC(), "08 00 10 00 18 00"),
        (new StartLevelCS(), "08 00"),
        (new StartWipeCS { levelId = 5, n = 3 }, "08 05 10 03"),
        (new StartWipeCS { n = 1, checkPointId = 5 }, "10 01 18 05"),
        (new WipeInfoSC(), "08 00 10 00"),
        (new ReceiveChapterRewardCS(), "08 00 10 00"),
        (new SweepBattleOfDragonRaidCS(), "08 00"),
        (new UpdateFormationCS { usePVEFormation = true }, "10 01"),
        (new CreateOrderCS(), "08 00"),
        (new GetLoginCountSC { loginCount = 3 }, "08 03 10 00"),
        (new OnlineGiftInfoSC(), "08 00 10 00 18 00"),
        (new RecoverFatigueCS(), ""),
        (new RechargeRankingInfoCS { isAllServerCharge = true }, "08 01"),
        (new BadgeInfo { badgeId = 3, needCount = 5 }, "08 03 18 05"),
        (new ApplyForAllianceRetCS { targetId = 300, accept = true }, "08 AC 02 10 01"),
        (new AllianceOperationCS(), "08 00 10 00"),
        (new GetMailListWCS { getcount = true, count = 20 }, "08 01 18 14"),
        (new SendMailWSC(), "08 00"),
        (new ActivityItem(), "08 00"),
        (new CGCardPackageTime(), "10 00 18 00 20 00 28 00"),
        (new ServerStopWCS(), "08 00"),
        (new DeleteCardCommInfoWCS(), "08 00 10 00 18 00 20 00"),
        // Negative numbers take ten bytes.
        (new ChangeSkinIdCS { skinId = -1 }, $"08 {MinusOne}"),
        (new ErrSC { msg = "abc", code = -1 }, $"0A 03 61 62 63 10 {MinusOne}"),
        // Floats.
        (new CreatePlayerCS { x = 1.5f, y = -0f }, "55 00 00 C0 3F"),
        (new PlayerPosInfo { x = 1 }, "08 00 15 00 00 80 3F"),
        (new RechargeRankingInfoSC { myRecharge = 1.5f }, "15 00 00 C0 3F 18 00"),
        (new DropExtraItem { probability1 = 0.5f }, "2D 00 00 00 3F"),
        // An empty text is written unless it is the field's default.
        (new ErrSC(), ""),
        (new PlayerSceneInfo { id = 7, name = "" }, "08 07 12 00 18 00 20 00"),
        (new Formation { info = "" }, "08 00 12 00"),
        (
            new ServerItem
            {
                srvId = 1,
                srvName = "a",
                srvUrl = "b",
            },
            "08 01 12 01 61 1A 01 62 20 00 28 00"
        ),
        (new SetActivityWCS { frontIcon = "a" }, "80 01 00 BA 02 01 61"),
        // Lists are never packed.
        (new SelectRoleCS { selectedFormationIds = { 25 } }, "08 19"),
        (new CheckShieldSysWSC { shieldSys = { 6, 9 } }, "08 06 08 09"),
        (new AllianceResearchInfoSC { unlockIds = { 1, 2 } }, "10 01 10 02"),
        (new WComInfo { skills = { 1, 2 } }, "08 00 10 00 18 00 28 00 30 01 30 02 40 00"),
        // Nested records.
        (
            new DropItems
            {
                rewardItems =
                {
                    new() { itemId = 1001, itemCount = 5 },
                    new() { itemId = 1002, itemCount = 1 },
                },
            },
            "0A 05 08 E9 07 10 05 0A 05 08 EA 07 10 01"
        ),
        (
            new GetInvRewardSC
            {
                info = new() { id = 4, state = 3 },
            },
            "0A 04 08 04 10 03"
        ),
        (
            new UpdateMyChampionFormationCS { formation = new() { info = "12,0,0,0,0,0" } },
            "0A 10 08 00 12 0C 31 32 2C 30 2C 30 2C 30 2C 30 2C 30"
        ),
        (new IncenseKillAllSC { sc = new() }, "0A 00"),
    ];

    /// <summary>
    /// The bytes are compared as text, so a failure shows both sides in hex, and Assert.All goes
    /// through all examples before it reports the ones that failed.
    /// </summary>
    [Fact]
    public void Messages_are_written_byte_for_byte() =>
        Assert.All(Encodings, example => Assert.Equal(example.Bytes, Hex.Of(CmdSerializer.Serialize(example.Message))));

    [Fact]
    public void Every_record_filled_at_random_reads_back_equal()
    {
        // One instance serves all types, so the values a type gets also depend on the types that
        // come before it in KnownTypes.
        var records = new RandomRecords(seed: 1);
        Assert.All(CmdSerializer.KnownTypes, type =>
        {
            var written = records.Make(type);
            // Merging into a fresh instance means that whatever the bytes do not carry keeps its
            // default and shows up as a difference.
            var read = CmdSerializer.Merge(Activator.CreateInstance(type)!, CmdSerializer.Serialize(written));
            // JSON compares nested records and lists by content. Whatever the JSON serializer
            // leaves out is not compared.
            Assert.Equal(JsonSerializer.Serialize(written), JsonSerializer.Serialize(read));
        });
    }

    /// <summary>
    /// Each row gives a type, the input and the bytes expected after reading and writing again. In
    /// the first, 0A 02 announces two bytes of packed data for field 1, and the values 3 and 5 come
    /// back with a tag 08 each. In the row with the repeated record, the second copy changes field
    /// 1 from 1 to 2, while 18 05 from the first copy survives.
    /// </summary>
    [Theory]
    [InlineData(typeof(SetBlinkExchangeCS), "0A 02 03 05", "08 03 08 05")] // packed input
    [InlineData(typeof(CardLockCS), "0A 02 02 03 08 04", "08 02 08 03 08 04")] // packed, then plain
    [InlineData(typeof(CardStrengthenCS), "10 01 08 07 10 02", "08 07 10 01 10 02")] // a list split by another field
    [InlineData(typeof(IntMap), "98 06 2A 10 02 9A 06 01 61", "08 00 10 02 98 06 2A 9A 06 01 61")] // unknown fields go last
    [InlineData(typeof(RegisterSC), "0D 01 02 03 04", "0D 01 02 03 04")]
    [InlineData(typeof(GetInvRewardSC), "0A 02 20 09", "0A 06 08 00 10 00 20 09")] // unknown inside a nested record
    [InlineData(typeof(IntMap), "08 01 08 02", "08 02 10 00")] // the last scalar wins
    [InlineData(typeof(IncenseKillAllSC), "0A 04 08 01 18 05 0A 02 08 02", "0A 04 08 02 18 05")] // a repeated record merges
    [InlineData(typeof(LoginCS), "18 01", "18 01")] // a missing required field is no error
    public void Other_valid_forms_are_read_and_written_back_in_the_usual_one(Type type, string input, string output) =>
        Assert.Equal(
            output,
            Hex.Of(CmdSerializer.Serialize(CmdSerializer.Merge(Activator.CreateInstance(type)!, Hex.Parse(input))))
        );

    [Fact]
    public void Bare_values_are_read_back()
    {
        // AC without its continuation bit is 44, and 02 adds 2 * 128.
        Assert.Equal(300, CmdSerializer.Deserialize<int>(Hex.Parse("08 AC 02")));
        Assert.True(CmdSerializer.Deserialize<bool>(Hex.Parse("08 01")));
    }

    [Fact]
    public void An_undeclared_enumeration_value_is_refused_both_ways()
    {
        // Tag 08 is field 1, and 0 is not among the values its enumeration declares.
        Assert.Throws<InvalidDataException>(() => CmdSerializer.Deserialize<IncubatorActionCS>(Hex.Parse("08 00")));
        // Tag 20 is field 4, here with the undeclared value 4.
        Assert.Throws<InvalidDataException>(() =>
            CmdSerializer.Deserialize<CardCommentOperationCS>(Hex.Parse("20 04"))
        );
        // An enumeration that was never set holds 0, so a new record cannot be written until it
        // gets a declared value.
        Assert.Throws<InvalidDataException>(() => CmdSerializer.Serialize(new IncubatorActionCS()));
        Assert.Throws<InvalidDataException>(() =>
            CmdSerializer.Serialize(new CardCommentOperationCS { opType = (EComOpType)4 })
        );
        // Only a value that is present is checked: this message leaves field 1 out and is read
        // without an error, although the resulting record could not be written again as it is.
        Assert.Equal(5, CmdSerializer.Deserialize<IncubatorActionCS>(Hex.Parse("10 05")).eggId);
    }
}
