/*
 * Checks how tables, name lists and texts are read when a file in the player's folder hides the
 * packaged one. Tests place such files with Download and then read through JxFileUtils,
 * JxLocalization or a table holder. Missing, emptied and damaged files are told apart by whether
 * the reader throws, returns nothing or keeps what it had. Some state is static, so the tests that
 * change it put it back themselves.
 */
using System.Reflection;

namespace Fernreach.Client.Tests.Data;

public class FileAccessTests : DataTest
{
    [Fact]
    public void Every_table_is_packaged_and_a_downloaded_copy_wins()
    {
        Assert.All(TableFiles.All.Values, file => JxFileUtils.ReadPbFile(file.Path, file.NewRoot()));
        // A missing table throws, whereas a missing picture merely gives null.
        Assert.Throws<FileNotFoundException>(() => JxFileUtils.ReadPbFile(TableFiles.Named("absent"), new PbVector2()));
        Assert.Null(JxFileUtils.CreateTextureFromFile("absent.png"));

        Download(TableFiles.UserData, new() { m_expInfoList = { new() { m_exp = 7 } } });

        Assert.Equal(7, Assert.Single(JxFileUtils.ReadPbFile(TableFiles.UserData).m_expInfoList).m_exp);
    }

    [Fact]
    public void Review_mode_swaps_the_folder_in_the_relative_name_only()
    {
        // The data folder now contains RC2 itself, so replacing it throughout the full path would
        // damage the folder as well.
        Engine.Devices.App.DataFolder += "/RC2";
        Download(TableFiles.Items, new());
        var mayReview = typeof(JxAndroidSdkMgr).GetField(
            "m_isResNeedSwitch",
            BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public
        )!;
        mayReview.SetValue(null, true);
        JxAppManager.SetForApCheck(true);

        var path = JxFileUtils.GetFilePath(TableFiles.Items.Path);

        // Both static switches are put back before the assertion, since a failure there would
        // otherwise leave review mode on for later tests.
        JxAppManager.SetForApCheck(false);
        mayReview.SetValue(null, false);
        Assert.Equal($"{Engine.Devices.App.DataFolder}/Xml/RC3/items.pb", path);
    }

    [Fact]
    public void A_name_list_drops_empty_cells_and_rows()
    {
        // Carriage return and line feed each end a row. The row of bare commas disappears, while
        // the space before "c" is kept.
        Download("/names.csv", "a,,b\r\n\n,,\r c"u8.ToArray());
        List<string[]> rows = [];
        JxFileUtils.ReadCSVFile(rows, "/names.csv");
        Assert.Equal(
            [
                ["a", "b"],
                [" c"],
            ],
            rows
        );
        Assert.StartsWith(
            "/absent.csv, ",
            Assert.Throws<IOException>(() => JxFileUtils.ReadCSVFile(rows, "/absent.csv")).Message
        );
    }

    [Fact]
    public void Downloaded_texts_replace_the_built_in_ones_entirely_unless_the_file_was_emptied()
    {
        // Adding the component loads the built-in texts, so PERSON_6 is known at first. After the
        // download it is gone, as the two sets are not merged.
        new SceneObject("Texts").Add<JxLocalization>();
        Assert.Equal("Speed", Localization.Get("PERSON_6"));

        Download(JxLocalization.FileName, "TIP = Hint"u8.ToArray());
        JxLocalization.UpdateLanguage();

        Assert.Equal(("Hint", false), (Localization.Get("TIP"), Localization.Has("PERSON_6")));

        // An emptied file does not clear the texts: "Hint" from the previous load stays.
        Download(JxLocalization.FileName, []);
        JxLocalization.UpdateLanguage();

        Assert.Equal("Hint", Localization.Get("TIP"));
        // Installs an empty set, so that "Hint" does not remain in the static texts.
        Localization.Install("", []);
    }

    /// <summary>
    /// Zero bytes are an error for the first two files, but a valid empty table for OldQuests.
    /// </summary>
    [Fact]
    public void An_emptied_table_is_damaged_and_one_that_never_had_rows_is_not()
    {
        Download(TableFiles.Pets.Path, []);
        Download(TableFiles.Folder + "unlockCondition.rc2", []);
        Download(TableFiles.OldQuests.Path, []);

        Assert.Throws<InvalidDataException>(() => JxFileUtils.ReadPbFile(TableFiles.Pets));
        Assert.Throws<InvalidDataException>(() => XmlRow.ReadTable("unlockCondition"));
        Assert.Empty(JxFileUtils.ReadPbFile(TableFiles.OldQuests));
    }

    [Fact]
    public void A_damaged_small_table_is_logged_and_the_others_still_load()
    {
        Download(TableFiles.TrialBuffs.Path, DataScrambler.Table.Applied([0x0A, 0x7F]));
        Download(TableFiles.PetShop, new() { m_LocalPetShopInfoList = { new() { m_refreshCost = { 10, 20 } } } });
        var holder = new JxLocalDataMgr();

        holder.F_Init();
        // A second call must not load again: the fault below is counted once, and the costs are
        // not appended twice.
        holder.F_Init();

        Assert.Contains(Logged, entry => entry.ToString().Contains("rbInstitute"));
        Assert.Null(holder.F_GetAnimalTrailBuffInfo(1));
        Assert.Single(TakeFaults());
        // The numbering starts at 1, so 1 and 2 give 10 and 20, and numbers on either side cost 0.
        // The shop table loaded although the buffs had failed.
        Assert.Equal([0, 10, 20, 0], Enumerable.Range(0, 4).Select(holder.GetPetRefreshShopCost));
    }
}
