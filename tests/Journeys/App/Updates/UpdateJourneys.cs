/*
 * Follows downloaded archives from the server to the data folder, through updates, packaged
 * resources, background extras and expansion files. Publish writes an archive where the game's
 * server offers it, and StartUpdate or a download manager then fetches it. Where a broken transfer
 * matters, a CuttingProxy stands between the two, cuts its first answer short and records the
 * request heads, so a resumed download shows in its Range header. The results are judged by the
 * files on disk and the stored version numbers.
 */
using System.IO.Compression;

namespace Fernreach.Journeys.App.Updates;

public sealed class UpdateJourneys
{
    [Fact]
    public void An_update_is_cut_resumed_and_unpacked_and_its_text_shows()
    {
        using var game = Game.StartFresh().AtLoginScene();
        // The packaged texts are kept whole and one line is added, whose wording on the screen at
        // the end shows that the unpacked file is the one being read.
        var texts =
            File.ReadAllText(Installation.PackagedFolder + JxLocalization.FileName)
            + "\nPLATFORM_EXIT_QUESTION = Off already?\n";
        Publish(
            game,
            "update-2.zip",
            (JxLocalization.FileName.TrimStart('/'), texts),
            ("padding", new string('x', 50_000))
        );
        // The padding is stored uncompressed, so the archive exceeds 50,000 bytes and a cut at
        // 20,000 is certain to fall inside it.
        using var proxy = new CuttingProxy(game.Server.Url, cutAfterBytes: 20_000);

        StartUpdate(game, proxy.Url).WaitFor("Update interrupted");
        var held = new FileInfo(Path.Combine(game.DataFolder, "update-2.zip.tmp")).Length;
        // The cut counts the response headers too, so the partial file holds somewhat less than
        // 20,000 bytes.
        Assert.InRange(held, 1, 20_000);
        game.Click("Retry").WaitFor(() => JxAppManager.m_staResVersion == 2);

        // The retry has to ask for the rest from exactly the length on disk: with 19,000 bytes
        // held, the header would read "bytes=19000-".
        Assert.Contains($"Range: bytes={held}-", proxy.Requests.Last());
        // The pattern covers both the finished archive and its ".tmp" form, so neither may be left
        // behind.
        Assert.Empty(Directory.GetFiles(game.DataFolder, "update-2*"));
        game.Restart().AtLoginScene().Run(JxLocalization.UpdateLanguage).Press(Key.Escape).WaitFor("Off already?");
        Assert.Equal(2, game.Read(() => JxAppManager.m_staResVersion));
    }

    [Fact]
    public void A_hostile_archive_writes_nothing_and_a_mended_one_can_be_fetched_again()
    {
        using var game = Game.StartFresh().AtLoginScene();
        // The harmless entry comes first, so its absence below shows that the refusal also covers
        // entries ahead of the bad one.
        Publish(game, "update-2.zip", ("harmless.txt", "a"), ("../escaped.txt", "b"));

        game.QuickStart().WaitFor("has to be downloaded again");
        Assert.Empty(Directory.GetFiles(game.Sandbox.Folder, "escaped.txt*", SearchOption.AllDirectories));
        Assert.Empty(Directory.GetFiles(game.DataFolder, "harmless.txt*"));
        // The version must stay at 0, or the game would take the refused update as installed.
        Assert.Equal(0, game.Read(() => Preferences.GetInt(JxPerferKeys.ResVersion)));

        // The same name is used again, and File.Create replaces the earlier archive, so the
        // address the client already has now yields the mended one.
        Publish(game, "update-2.zip", ("harmless.txt", "a"));
        game.Click("Download again").SkipOpening();
        Assert.True(File.Exists(Path.Combine(game.DataFolder, "harmless.txt")));
    }

    [Fact]
    public void The_packaged_archive_is_unpacked_into_the_data_folder()
    {
        using var game = Game.StartFresh().AtLoginScene();

        game.Run(() =>
            ShowPanel<JxUnzipInnerResource>("Updates/UnzipPanel").mOnUnzipFinished = () => Log.Info("all unpacked")
        );
        game.WaitUntil(() => game.LogLines.Any(line => line.Contains("all unpacked")), "the unpacking");

        Assert.True(game.Sees("100%"));
        using var archive = ZipFile.OpenRead(Path.Combine(game.DataFolder, "assets/ARes/InnerRes.zip"));
        // The archive's own directory supplies the expected names and lengths, so the check needs
        // no list of its contents.
        Assert.All(archive.Entries, entry =>
            Assert.Equal(entry.Length, new FileInfo(Path.Combine(game.DataFolder, entry.FullName)).Length)
        );
    }

    [Fact]
    public void A_small_package_keeps_scenes_closed_until_its_extras_are_fetched_in_the_background_and_unpacked()
    {
        // The package setting and the published archive are both in place before Boot.
        using var game = new Game { PlatformSettings = "smallPackage = true" };
        Publish(game, "extra-3.zip", ("extra.txt", "a"));
        game.Boot().AtLoginScene();
        var reply = new VersionSmallWSC
        {
            res =
            {
                new VersionItem { version = "3", url = game.Server.Url + "/downloads/extra-3.zip" },
            },
        };

        game.Run(() => JxExternalResDownloadDataMgr.SharedInstance.ProcessData(reply)).Run(JxBgDownloadMgr.Create);
        game.WaitFor(() => JxExternalResDownloadDataMgr.SharedInstance.CheckIfBgDownloadFin());
        // Downloaded is not yet unpacked: the file is still missing, and LoadingScene refuses with
        // null until the extras are in.
        Assert.False(File.Exists(Path.Combine(game.DataFolder, "extra.txt")));
        Assert.True(game.Read(() => AsyncLoadingScene.LoadingScene("City") == null));

        // With the server gone, the unpacking can succeed only from the archive that was already
        // fetched.
        game.Server.StopListening();
        // So small an archive can be unpacked within a frame, so the window is looked for before one has run.
        Assert.True(
            game.Read(() =>
            {
                JxExternalResDownloadDataMgr.SharedInstance.DoDownloadRes();
                return Scene.Find<JxExternalResDownloadWindow>() != null;
            })
        );
        game.WaitFor(() => Scene.Find<JxExternalResDownloadWindow>() == null);
        Assert.True(File.Exists(Path.Combine(game.DataFolder, "extra.txt")));
        Assert.Equal(
            (3, false),
            game.Read(() =>
                (
                    Preferences.GetInt(JxPerferKeys.ExtResVersion),
                    JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload()
                )
            )
        );
    }

    [Fact]
    public void An_expansion_file_is_resumed_and_kept_whole_and_a_listed_archive_is_unpacked()
    {
        using var game = Game.StartFresh().AtLoginScene();
        var served = Publish(game, "extra-3.zip", ("extra.txt", new string('x', 50_000)));
        using var proxy = new CuttingProxy(game.Server.Url, cutAfterBytes: 20_000);
        var url = proxy.Url + "/downloads/extra-3.zip";

        // The proxy cuts only its first connection, so this attempt ends in an error and the next
        // one, with the same file name, can complete.
        game.Run(() => new DownloadMgr().OBBDownloadStart(url, "main.obb"))
            .WaitFor(() => DownloadMgr.mStaStatus == DownloadMgr.State.E_DOWNLOAD_ERROR);
        game.Run(() => new DownloadMgr().OBBDownloadStart(url, "main.obb"))
            .WaitFor(() => DownloadMgr.mStaStatus == DownloadMgr.State.E_DOWNLOAD_FINISHED);
        Assert.Contains("Range: bytes=", proxy.Requests.Last());
        Assert.Equal(File.ReadAllBytes(served), File.ReadAllBytes(Path.Combine(game.DataFolder, "main.obb")));
        Assert.Equal(new FileInfo(served).Length, game.Read(() => DownloadMgr.obbRecvedLen));
        // An expansion file is kept as it came, even when it is a zip archive; the listed download
        // below is the one that unpacks.
        Assert.False(File.Exists(Path.Combine(game.DataFolder, "extra.txt")));

        var list =
            $"""<list><resource><version ver="3"><file name="a.zip" src="{url}" /></version></resource></list>""";
        game.Run(() => new DownloadMgr().Main(list))
            .WaitFor(() => DownloadMgr.mStaStatus == DownloadMgr.State.E_DOWNLOAD_FINISHED);
        Assert.True(File.Exists(Path.Combine(game.DataFolder, "extra.txt")));
    }

    /// <summary>
    /// The panel gets a new object with a WindowRoot as its parent, so it does not depend on which
    /// windows the current scene has.
    /// </summary>
    private static T ShowPanel<T>(string template)
        where T : class => ResourceMgr.CreateUiPrefab<T>(template, new SceneObject("Screen").Add<WindowRoot>().Object);

    /// <summary>
    /// The reply is built by hand so that its archive address can point at a proxy instead of the
    /// game's server.
    /// </summary>
    private static Game StartUpdate(Game game, string fileServer)
    {
        var reply = new VersionWSC
        {
            res =
            {
                new VersionItem { version = "2", url = fileServer + "/downloads/update-2.zip" },
            },
        };
        return game.Run(() => ShowPanel<JxUpdateResPanel>("Updates/UpdateResPanel").StartUpdateRes(reply));
    }

    /// <summary>
    /// Returns the path of the archive on disk. The zip directory is written when the archive is
    /// disposed on return, so the file is complete only once this method has ended.
    /// </summary>
    private static string Publish(Game game, string name, params (string Entry, string Text)[] files)
    {
        var folder = Directory.CreateDirectory(ResourcePackages.FolderOf(game.Server.Options));
        var path = Path.Combine(folder.FullName, name);
        using var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        foreach (var (entry, text) in files)
        {
            // Each writer is closed before the next entry is created, because a zip archive in
            // Create mode allows one open entry at a time. Without compression the size follows
            // the text length.
            using var writer = new StreamWriter(archive.CreateEntry(entry, CompressionLevel.NoCompression).Open());
            writer.Write(text);
        }
        return path;
    }
}
