namespace Fernreach.Protocol.Creatures;

/// <summary>Activates a characteristic of a creature. The client does not send it.</summary>
[ProtoContract]
public sealed class ActivateFeatureCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long petId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int featureId { get; set; }
}

/// <summary>Collects the finished characteristic stone of a training column (9506).</summary>
[ProtoContract]
public sealed class GetFeatureStoneCS : Extensible
{
    /// <summary>The column.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>The stone obtained (9506).</summary>
[ProtoContract]
public sealed class GetFeatureStoneSC : Extensible
{
    [ProtoMember(1)]
    public List<RoughTrainingColumn> columns { get; } = [];

    [ProtoMember(2)]
    public int stoneId { get; set; }
}

/// <summary>Breaks characteristic stones (9507).</summary>
[ProtoContract]
public sealed class DecomposeFeatureCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int stoneItemId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int num { get; set; }
}

/// <summary>Answers <c>DecomposeFeatureCS</c> (9507).</summary>
[ProtoContract]
public sealed class DecomposeFeatureSC : Extensible;

/// <summary>Combines a characteristic stone (9508).</summary>
[ProtoContract]
public sealed class SyntheticFeaturnCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int stoneItemId { get; set; }
}

/// <summary>A column in which a rough stone is trained.</summary>
[ProtoContract]
public sealed class RoughTrainingColumn : Extensible
{
    /// <summary>Item id of the stone in it; 0 when empty.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int roughId { get; set; }

    /// <summary>The column's own id, which every request about it carries.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int itemId { get; set; }

    /// <summary>Below 1 the column is locked.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int level { get; set; }

    /// <summary>Milliseconds for which the training has run.</summary>
    [ProtoMember(4)]
    public long trainingTime { get; set; }

    [ProtoMember(5)]
    public long nowTime { get; set; }
}

/// <summary>The training columns (9500).</summary>
[ProtoContract]
public sealed class RoughTrainingColumnListSC : Extensible
{
    [ProtoMember(1)]
    public List<RoughTrainingColumn> columns { get; } = [];

    /// <summary>Trainings started so far, counted against the VIP allowance.</summary>
    [ProtoMember(2)]
    public int hasTrainingTimes { get; set; }
}

/// <summary>Unlocks a training column (9502).</summary>
[ProtoContract]
public sealed class UnlockRoughTrainingColumnCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>The columns after an unlock (9502).</summary>
[ProtoContract]
public sealed class UnlockRoughTrainingColumnSC : Extensible
{
    [ProtoMember(1)]
    public List<RoughTrainingColumn> columns { get; } = [];
}

/// <summary>Puts a rough stone into a column (9503).</summary>
[ProtoContract]
public sealed class StartRoughTrainingCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int roughId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>The columns after a start (9503).</summary>
[ProtoContract]
public sealed class StartRoughTrainingSC : Extensible
{
    [ProtoMember(1)]
    public List<RoughTrainingColumn> columns { get; } = [];

    [ProtoMember(2)]
    public int hasTrainingTimes { get; set; }
}

/// <summary>Finishes a column's training at once (9504).</summary>
[ProtoContract]
public sealed class TrainingByTakeAShortcutCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>The columns after a shortcut (9504).</summary>
[ProtoContract]
public sealed class TrainingByTakeAShortcutSC : Extensible
{
    [ProtoMember(1)]
    public List<RoughTrainingColumn> columns { get; } = [];
}

/// <summary>Breaks a column's training off.</summary>
[ProtoContract]
public sealed class BreakOffTraniningCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }
}

/// <summary>The columns after a training was broken off.</summary>
[ProtoContract]
public sealed class BreakOffTraniningSC : Extensible
{
    [ProtoMember(1)]
    public List<RoughTrainingColumn> columns { get; } = [];
}
