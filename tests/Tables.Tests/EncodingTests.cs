/*
 * Pins down, in hex, the bytes that LocalDataProtoSerializer writes and the other forms it
 * accepts. Records are written directly, or read into a fresh or reused root and written back, and
 * the result is compared byte for byte. The last tests cover the two DataScrambler keys and the
 * line feeds in stored texts.
 */
using System.Text;
using ProtoBuf;

namespace Fernreach.Tables.Tests;

public class EncodingTests
{
    /// <summary>
    /// Each key is the field number times 8 plus the wire type: 40 is field 8 as a varint, and 9002
    /// is field 34, whose -1 takes ten bytes. Plain fields at their default are left out, even -0,
    /// but JxLocalMapAreaInfo writes its zero. A nested record that is set but empty keeps its key
    /// with length 0, and list elements are written one by one, zeros and empty strings included.
    /// </summary>
    private static readonly (object Record, string Hex)[] Examples =
    [
        (new JxLocalNpc { m_id = 7, m_type = 2 }, "0807 4002"),
        (new JxLocalCharacterInfo { m_elementType2 = -1 }, "9002 FFFFFFFFFFFFFFFFFF01"),
        (new JxGameWeather { m_WeatherId = 1, m_weatherName = "A" }, "0801 2A0141"),
        (new JxLocalMapAreaInfo(), "1000"),
        (new RbMapEffectInfo { m_localPosition = new() }, "1200"),
        (new RbLocalMap { m_centerX = -0f }, ""),
        (new JxLocalItemInfo { m_medicineEffectInfo = new() }, "C20100"),
        (new JxLocalItemEquipEffect { m_abilityIncPercents = { 0.5f, 0 } }, "450000003F 4500000000"),
        (new JxLocalNpcPet { m_pet = { 0, 3 } }, "1000 1003"),
        (new JxEffortValueGain { m_TargetElement = { "" } }, "1200"),
        (new JxLocalMegaEvoCntx.EffectInfo { m_val = 1 }, "29000000000000F03F"),
        (new JxPersonalityInfo { m_TitleList = { new() } }, "0A00"),
        (new JxTowerReward.TowerRewardItem { m_id = 7, m_amount = 1 }, "1007 1801"),
        (
            new List<JxLocalStoryChatInfo>
            {
                new() { m_StoryChatId = 5 },
                new(),
            },
            "0A020805 0A00"
        ),
    ];

    [Fact]
    public void Records_are_written_byte_for_byte() =>
        Assert.All(Examples, example =>
            Assert.Equal(Bytes(example.Hex), LocalDataProtoSerializer.Write(example.Record))
        );

    /// <summary>
    /// A plain field sent twice keeps its last value, but a nested record is merged: 10071801 and
    /// then 1803 give 7 and 3. An unknown field in a record is kept and written after the known
    /// ones, while one at the root of a bare list is dropped.
    /// </summary>
    [Theory]
    [InlineData("packed numbers", typeof(JxLocalNpcPet), "12020102 1003", "1001 1002 1003")]
    [InlineData("packed floats", typeof(JxRbAbilityData), "42040000003F", "450000003F")]
    [InlineData("any order, last wins", typeof(JxLocalCharacterLvExp), "1002 0801 0803", "0803 1002")]
    [InlineData("a split list", typeof(JxLocalNpcPet), "1001 0809 1002", "0809 1001 1002")]
    [InlineData("a nested record twice", typeof(JxTowerReward), "2A0410071801 2A021803", "2A0410071803")]
    [InlineData("an unknown field", typeof(JxTowerReward.TowerRewardItem), "0807 1801", "1801 0807")]
    [InlineData("a stranger in a bare list", typeof(List<JxLocalQusetInfo>), "1001 0A020805", "0A020805")]
    public void Other_forms_are_read_and_written_back_in_the_usual_one(
        string form,
        Type type,
        string read,
        string written
    )
    {
        var record = LocalDataProtoSerializer.Read(Bytes(read), Activator.CreateInstance(type)!);
        Assert.True(Bytes(written).SequenceEqual(LocalDataProtoSerializer.Write(record)), form);
    }

    [Fact]
    public void Reading_twice_into_one_root_appends_its_rows_twice()
    {
        // Read fills the object it is given without clearing it, so reusing a root keeps the
        // earlier rows.
        var root = new JxLocalItemList();
        List<JxLocalQusetInfo> list = [];
        for (var i = 0; i < 2; i++)
        {
            LocalDataProtoSerializer.Read(Bytes("0A020805"), root);
            LocalDataProtoSerializer.Read(Bytes("0A020805"), list);
        }
        Assert.Equal((2, 2), (root.m_itemList.Count, list.Count));
    }

    [Fact]
    public void An_undeclared_area_type_is_refused_both_ways()
    {
        // These bytes are one area row whose field 2 holds 4. Assert.Throws accepts the exact
        // exception type only, and the two directions differ in theirs.
        Assert.Throws<InvalidDataException>(() =>
            LocalDataProtoSerializer.Read(Bytes("0A021004"), new JxLocalMapInfo())
        );
        Assert.Throws<ProtoException>(() =>
            LocalDataProtoSerializer.Write(new JxLocalMapAreaInfo { m_areaType = (MapAreaType)4 })
        );
    }

    [Fact]
    public void A_row_of_a_derived_class_is_not_written() =>
        Assert.Throws<InvalidOperationException>(() =>
            LocalDataProtoSerializer.Write(new JxCharacterProfile { m_skillInfoList = { new RunningMove() } })
        );

    [Fact]
    public void The_keys_repeat_after_13_and_14_bytes()
    {
        // The input is two whole periods of zeros, so the halves match if the change depends on
        // the position modulo 13 or 14. No zero may come out, so each position must alter a zero
        // byte.
        var table = DataScrambler.Table.Applied(new byte[26]);
        var text = DataScrambler.Text.Applied(new byte[28]);
        Assert.Equal(table[..13], table[13..]);
        Assert.Equal(text[..14], text[14..]);
        Assert.DoesNotContain((byte)0, table.Concat(text));
    }

    /// <summary>
    /// A backslash before an n stands for a line feed. Of two backslashes and an n the first stays
    /// a backslash, as does a lone one at the end.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData(@"a\nb\n", "a\nb\n")]
    [InlineData(@"\\n", "\\\n")]
    [InlineData(@"é\", @"é\")]
    public void A_stored_text_has_its_line_feeds_escaped(string stored, string text)
    {
        Assert.Equal(text, DataScrambler.UnpackText(DataScrambler.Text.Applied(Encoding.UTF8.GetBytes(stored))));
        Assert.Equal(text, DataScrambler.UnpackText(DataScrambler.PackText(text)));
    }

    private static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    private sealed class RunningMove : JxCharacterProfSkillInfo;
}
