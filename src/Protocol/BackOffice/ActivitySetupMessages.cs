/*
 * Protobuf messages that list activities and set one up, each request paired with an answer. On
 * the wire a field is known by its ProtoMember number, not its name, so changing or reusing a
 * number breaks peers that hold the old contract. Fields with an unlisted number are kept by the
 * Extensible base and written out again.
 */
namespace Fernreach.Protocol.BackOffice;

/// <summary>One activity of the list.</summary>
[ProtoContract]
public sealed class ActivityItem : Extensible
{
    /// <summary>
    /// Required, so it is written even at 0; the other numbers are left out at 0 and read back as
    /// 0.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2)]
    public int cid { get; set; }

    [ProtoMember(3)]
    public int type { get; set; }

    [ProtoMember(4)]
    public int order { get; set; }

    [ProtoMember(5)]
    public int startDayTime { get; set; }

    [ProtoMember(6)]
    public int endDayTime { get; set; }
}

/// <summary>Asks for the activities.</summary>
[ProtoContract]
public sealed class GetActivityListWCS : Extensible
{
    [ProtoMember(1)]
    public int activityId { get; set; }
}

/// <summary>The activities.</summary>
[ProtoContract]
public sealed class GetActivityListWSC : Extensible
{
    /// <summary>
    /// Has no setter: the reader adds entries to the list made here. An empty list puts nothing on
    /// the wire.
    /// </summary>
    [ProtoMember(1)]
    public List<ActivityItem> activitys { get; } = [];
}

/// <summary>Sets an activity up.</summary>
[ProtoContract]
public sealed class SetActivityWCS : Extensible
{
    [ProtoMember(1)]
    public int enable { get; set; }

    [ProtoMember(2)]
    public int cid { get; set; }

    [ProtoMember(3)]
    public int type { get; set; }

    [ProtoMember(4)]
    public int order { get; set; }

    /// <summary>
    /// Not written when it equals the declared default, so the initializer has to match that
    /// default or the reader would end up with a different value.
    /// </summary>
    [ProtoMember(5), DefaultValue("")]
    public string tital { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string icon { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string intro { get; set; } = "";

    [ProtoMember(8), DefaultValue("")]
    public string tips { get; set; } = "";

    [ProtoMember(9)]
    public int startDayTime { get; set; }

    [ProtoMember(10)]
    public int endDayTime { get; set; }

    [ProtoMember(11)]
    public int clazz { get; set; }

    [ProtoMember(12)]
    public List<string> awards { get; } = [];

    [ProtoMember(13)]
    public List<string> requires { get; } = [];

    [ProtoMember(14)]
    public int index { get; set; }

    [ProtoMember(15)]
    public int speArg { get; set; }

    /// <summary>
    /// From number 16 on, a field's tag takes two bytes: 16 &lt;&lt; 3 is 128, and one varint byte
    /// holds at most 127.
    /// </summary>
    [ProtoMember(16, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(17)]
    public List<string> itemList { get; } = [];

    [ProtoMember(18)]
    public List<string> csAwards { get; } = [];

    [ProtoMember(19)]
    public int useItem { get; set; }

    [ProtoMember(20)]
    public int useNum { get; set; }

    [ProtoMember(21)]
    public int freeNum { get; set; }

    [ProtoMember(22)]
    public int openRanking { get; set; }

    [ProtoMember(23)]
    public int delayTime { get; set; }

    [ProtoMember(24)]
    public List<string> petIds { get; } = [];

    [ProtoMember(25)]
    public List<string> adImages { get; } = [];

    [ProtoMember(26)]
    public List<string> timeInDay { get; } = [];

    [ProtoMember(27), DefaultValue("")]
    public string extraParams { get; set; } = "";

    [ProtoMember(28)]
    public int winPhotoIndex { get; set; }

    [ProtoMember(29), DefaultValue("")]
    public string serverIds { get; set; } = "";

    [ProtoMember(30)]
    public int useTenItem { get; set; }

    [ProtoMember(31)]
    public int useTenNum { get; set; }

    [ProtoMember(32)]
    public int openTenRanking { get; set; }

    [ProtoMember(33)]
    public int allServerActivity { get; set; }

    [ProtoMember(34)]
    public int vipLevel { get; set; }

    /// <summary>
    /// Numbers may have gaps: 39 follows 34, and a field arriving as 35 to 38 goes to the extension
    /// data.
    /// </summary>
    [ProtoMember(39), DefaultValue("")]
    public string frontIcon { get; set; } = "";
}

/// <summary>Answers <c>SetActivityWCS</c>.</summary>
[ProtoContract]
public sealed class SetActivityWSC : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string msg { get; set; } = "";

    /// <summary>
    /// A status of 0 is not written, so the reader can't tell it from one that was never set.
    /// </summary>
    [ProtoMember(2)]
    public int status { get; set; }
}
