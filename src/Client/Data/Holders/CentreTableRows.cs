namespace Fernreach.Client.Data.Holders;

/// <inheritdoc cref="JxResetData"/>
public sealed record RbResetXml(int m_RbResetOrder, int m_RbResetPrice, float m_RbResetReturn);

/// <summary>A capacity step of the creature storage.</summary>
public sealed record RbStoreXml(int m_StoreContent, int m_UnlockGoldCost, int m_UnlockCrystalCost);

/// <summary>A training slot and its price.</summary>
public sealed record TrainingLockXml(int m_TrainingUnitId, bool m_IsOpenDefaults, int m_UnlockCost);

/// <summary>A level of the training ground.</summary>
public sealed record TrainingSysXml(int m_TrainingLv, int m_LevelUpCost, int m_ExpPerSecond);

/// <summary>A species offered at player creation.</summary>
public sealed record MakePlayerXmlData(int orederId, int rbId, int defaultLv);

/// <summary>A day of the older sign-in calendar.</summary>
public sealed record RengnXmlData(
    int signInDays,
    int signInItems,
    int signInItemCount,
    int vipLvNeed,
    int vipExtendReward
);
