using CsCheck;

namespace Fernreach.Protocol.Tests;

/// <summary>Whatever a peer sends either decodes or gives a decoding error, and never costs much memory.</summary>
public class HostileInputTests
{
    private const long AllocationLimit = 1024 * 1024;

    private static readonly Type[] Targets =
    [
        typeof(GetCardsSC),
        typeof(SceneSC),
        typeof(LoginWSC),
        typeof(SwapSkillOrderCS),
        typeof(RegisterSC),
        typeof(int),
    ];

    [Theory]
    [InlineData("0A FF FF FF FF 07 61")] // a text or record of 2 GB
    [InlineData("12 FF FF FF FF 07 01")] // the same as a packed list
    [InlineData("12 80 80 80 40 01")]
    [InlineData("FA 7F FF FF FF FF 07 01")] // and as an unknown field
    [InlineData("FA 7F 80 80 80 40 01")]
    [InlineData("0A FF FF FF FF FF FF FF FF FF 01")] // a negative length
    [InlineData("12 FF FF FF FF FF FF FF FF FF 01")]
    [InlineData("FA 7F F5 FF FF FF FF FF FF FF FF 01")]
    [InlineData("08 FF FF FF FF FF FF FF FF FF FF FF")] // a number without end
    [InlineData("0F")] // no such wire type
    public void Impossible_lengths_are_refused(string body) =>
        Assert.All(Targets, type => Assert.False(Survives(() => Read(type, Hex.Parse(body)))));

    [Fact]
    public void Nesting_without_end_is_refused()
    {
        var scene = new PlayerSceneInfo();
        var levels = CmdSerializer.Serialize(scene);
        for (var depth = 0; depth < 2 * CmdSerializer.MaxDepth; depth++)
            levels = [0xCA, 0x01, (byte)(levels.Length | 0x80), (byte)(levels.Length >> 7), .. levels];
        Assert.False(Survives(() => CmdSerializer.Deserialize<PlayerSceneInfo>(levels)));

        var unknownGroups = Enumerable.Repeat((byte)0x7B, 200_000).ToArray();
        Assert.All(Targets, type => Assert.False(Survives(() => Read(type, unknownGroups))));
    }

    [Fact]
    public void Cut_and_damaged_messages_decode_or_fail_cleanly()
    {
        var random = new Random(2);
        foreach (var type in Targets[..4])
        {
            var whole = CmdSerializer.Serialize(new RandomRecords(seed: 2).Make(type));
            for (var round = 0; round < 300; round++)
            {
                var damaged = whole.ToArray();
                damaged[random.Next(whole.Length)] = (byte)random.Next();
                Survives(() => Read(type, damaged));
                var cut = whole[..random.Next(whole.Length)];
                Survives(() => Read(type, cut));
            }
        }
    }

    [Fact]
    public void Random_bytes_decode_or_fail_cleanly() =>
        Gen
            .Byte.Array[0, 40]
            .Sample(
                bytes =>
                {
                    foreach (var type in Targets)
                        Survives(() => Read(type, bytes));
                    Survives(() => HttpReply.Decode(bytes, BodyScrambler.None));
                    Survives(() => RequestFrame.Decode(bytes));
                },
                iter: 1000
            );

    private static void Read(Type type, byte[] body) => CmdSerializer.Merge(Activator.CreateInstance(type)!, body);

    /// <summary>False on a decoding error. Any other exception, or a large allocation, fails the test.</summary>
    private static bool Survives(Action decode)
    {
        // The first use of a type builds its reader, which is not what is being measured.
        Attempt(decode);
        var before = GC.GetAllocatedBytesForCurrentThread();
        var decoded = Attempt(decode);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, AllocationLimit);
        return decoded;
    }

    private static bool Attempt(Action decode)
    {
        try
        {
            decode();
            return true;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }
}
