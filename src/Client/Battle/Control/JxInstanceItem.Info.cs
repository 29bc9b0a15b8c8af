namespace Fernreach.Client.Battle.Control;

public static partial class JxInstanceItem
{
    /// <summary>The launch record: all that there is to know about a battle before its scene opens.</summary>
    public class Info
    {
        public int m_id;
        public JxLocalLevelInfo m_localLevelInfo = new();
        public JxInstanceType m_type;
        public string? m_fieldAppearEffPath;
        public List<Card> m_playerCardList = [];
        public int m_targetId;
        public string? m_targetName;
        public string? m_targetAvatarName;
        public Formation? m_formation;

        /// <summary>The enemies, when they do not come from the waves of <see cref="m_localLevelInfo"/>.</summary>
        public List<Card> m_enemyList = [];
        public List<JxLocalEnemyInfo> m_localEnemyInfoList = [];
        public int m_playerStandPos = 1;
        public int m_opponentStandPos = 2;
        public JxLocalNpc? m_npcInfo;

        /// <summary>The creatures start fresh, and what happens to them is not kept.</summary>
        public bool m_isFullHpAndState;
        public bool m_isCanCatch;
        public bool m_isPrivatePvp;

        /// <summary>What a win brings, in words; empty where the result shows it otherwise.</summary>
        public string m_prize = "";

        /// <summary>Neither a score nor a prize is at stake.</summary>
        public bool IsFriendly => m_isPrivatePvp && m_prize == "";
        public bool m_isMythAnimalBattle;

        /// <summary>The teams of a royal battle, the player's first.</summary>
        public List<PVPTeam> m_allPlayerList = [];
        public List<int> m_dmScores = [];
        public List<PVPPlayer> m_pvePlayerList = [];
        public int m_Difficulty;
        public List<PVPTeam> m_teamPVpPlayerList = [];
        public int m_teamPvpselfPosIndex;
        public bool m_IsSD;

        [Unused]
        public int m_enemyPetId;
        public int m_currGrassId;
        public DailyBossEndFightCS? v_DayBossInfo;
        public List<int> v_animalTrailBuffIDList = [];

        /// <summary>The turn limit of the gold and experience dungeons.</summary>
        public int v_RoundFinish;
        public List<EntityMode>? v_EntityModeList;

        /// <summary>The opponent's level.</summary>
        public int v_Level;

        /// <summary>The stage has never been fought.</summary>
        public bool isFirst;

        [Unused]
        public bool isFairBattle;
        public List<Talent> m_playerPotencyTalentList = [];
        public List<Talent> m_enemyPotencyTalentList = [];
    }

    /// <summary>One side of the preview that is shown while a battle opens.</summary>
    public class EntityMode
    {
        /// <summary>The name of the trainer's model.</summary>
        public string v_EntityMode = "";
        public List<Card> v_Cards = [];
        public string v_Name = "";
        public int v_Level;
    }
}
