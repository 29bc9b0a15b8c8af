/*
 * Feeds short XML texts to the static parsers and checks the rows they fill. The first test covers
 * numbered elements with gaps, the second the nested profile with its defaults, limits and values
 * handed down from parent to child.
 */
namespace Fernreach.Client.Tests.Data;

public class XmlConverterTests : EngineTest
{
    [Fact]
    public void Missing_elements_shorten_a_curve_but_keep_their_place_among_slots_and_hits()
    {
        var pets = new JxLocalCharacterList();
        List<JxLocalBuffContext> contexts = [];
        List<JxLocalCombineSkillInfo> moves = [];

        CharacterParser.LoadImproveCondData(
            pets,
            "<r><strengthenCondition><levelNeedExp4>4</levelNeedExp4><levelNeedExp2>2</levelNeedExp2></strengthenCondition></r>"
        );
        SkillParser.LoadBuffContextData(
            contexts,
            [new() { m_id = 8 }],
            "<r><rbBuffList><buffId_2>8</buffId_2></rbBuffList></r>"
        );
        SkillParser.LoadCombinationSkillData(
            moves,
            "<r><combineSkillInfo><characterId_2>1,,2</characterId_2><qteDamageIncrease_3>0.5</qteDamageIncrease_3></combineSkillInfo></r>"
        );

        // The numbers in the element names give the order, not the place in the text, and gaps
        // close up: 2 and 4 become a list of two.
        Assert.Equal([2, 4], pets.m_improveCondList[0].m_needExpList);
        // Here the gap stays. buffId_2 fills the second of six slots, and the others exist without
        // a buff.
        Assert.Equal([null, 8, null, null, null, null], contexts[0].m_buffList.Select(slot => slot.m_info?.m_id));
        Assert.Equal([1, 2], moves[0].m_secondCharacterInfoList.Select(side => side.m_id));
        // The third hit keeps its place as well, with zeros for the two before it.
        Assert.Equal([0, 0, 0.5f], moves[0].m_qteDamageList);
    }

    [Fact]
    public void A_profile_gets_its_defaults_and_a_run_ends_at_another_element()
    {
        const string document = """
            <profile>
              <skillList>
                <skill id="7" attackType="1" power="40">
                  <bullet buffHitRate="-1" prefabFlipType="5">
                    <buff type="3001"><effectInfo path="a/b/burn" inBuffType="1" needFlip="2"/></buff>
                  </bullet>
                  <sound path="s/first"/><sound path="s/last"/>
                  <bullet id="2"/>
                </skill>
                <anything id="8"/>
              </skillList>
            </profile>
            """;
        var profile = new JxCharacterProfile();

        CharacterProfileParser.LoadProfileData(profile, document);

        // Inside skillList the element name is ignored, so "anything" is read as a skill.
        Assert.Equal([7, 8], profile.m_skillInfoList.Select(row => row.m_id));
        var move = profile.m_skillInfoList[0];
        // The sounds end the run of bullets, so the bullet with id 2 after them is not read.
        var bullet = Assert.Single(move.m_bulletList);
        // A hit rate of -1 means unset and becomes 1, the flip type 5 is cut to 2, and the missing
        // collider size gets its default. The power of 40 comes from the skill around the bullet.
        Assert.True(
            bullet
                is {
                    m_buffHitRate: 1,
                    m_prefabFlipType: 2,
                    m_colliderSize: "1,1,1",
                    m_skillPower: 40,
                    m_isMeeleeAtk: true
                }
        );
        // The buff takes its skill id from the skill and its hit rate from the bullet. The path
        // keeps its last part, and the flip of 2 is cut to 1.
        Assert.True(
            bullet.m_buffInfoList
                is [{ m_skillId: 7, m_hitRate: 1, m_effectInList: [{ m_path: "burn", m_flipType: 1 }] }]
        );
        // With two sounds in a row the last one wins.
        Assert.Equal("last", move.m_inActionSoundInfo!.m_path);
    }
}
