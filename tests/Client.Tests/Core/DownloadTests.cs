/*
 * Checks that package downloads resume correctly and that unpacking cannot touch files outside the
 * data folder. The transfer test fetches from a loopback listener that plays scripted HTTP
 * answers, one per connection. The other tests prepare files on disk and let Run take the download
 * manager through to its final state. The constructor moves the data folder one level down, so
 * that Folder, the directory around it, belongs to the test too and shows whatever escapes.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Fernreach.Client.Tests.Core;

public sealed class DownloadTests : EngineTest
{
    public DownloadTests() =>
        Engine.Devices.App.DataFolder = Directory
            .CreateDirectory(Path.Combine(Engine.Devices.App.DataFolder, "data"))
            .FullName;

    /// <summary>The folder around the data folder.</summary>
    private string Folder => Path.GetDirectoryName(Engine.Devices.App.DataFolder)!;

    /// <summary>
    /// The partial file holds "abc", so a 206 starting at byte 3 is appended, a 200 starts over,
    /// and a 416 leads to a second request for the whole file. A body cut short fails but keeps
    /// what arrived, "abcd". A range starting at 1 would overlap and, like a 503, leaves "abc"
    /// untouched.
    /// </summary>
    [Theory]
    [InlineData("206 Partial Content\r\nContent-Range: bytes 3-5/6\r\nContent-Length: 3\r\n\r\ndef", "abcdef", null)]
    [InlineData("200 OK\r\nContent-Length: 6\r\n\r\nabcdef", "abcdef", null)]
    [InlineData("416 Unsatisfiable\r\nContent-Length: 0\r\n\r\n|200 OK\r\nContent-Length: 2\r\n\r\nxy", "xy", null)]
    [InlineData("206 Partial Content\r\nContent-Range: bytes 3-5/6\r\nContent-Length: 3\r\n\r\nd", null, "abcd")]
    [InlineData("206 Partial Content\r\nContent-Range: bytes 1-5/6\r\nContent-Length: 5\r\n\r\nbcdef", null, "abc")]
    [InlineData("503 Busy\r\nContent-Length: 4\r\n\r\nbusy", null, "abc")]
    public void A_partial_file_grows_only_by_the_bytes_that_follow_it(string answers, string? finished, string? partial)
    {
        // Port 0 lets the system pick a free port, which LocalEndpoint reports once the listener
        // has started.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // Not awaited, because Fetch blocks this thread while the answers are being served.
        _ = Answer(listener, answers.Split('|'));
        var package = DownloadMgr.UrlInfo.Of($"http://{listener.LocalEndpoint}/a.zip");
        File.WriteAllText(package.mFilePath + ".tmp", "abc");

        var failure = Record.Exception(() => ResumableTransfer.Fetch(package, TestContext.Current.CancellationToken));

        Assert.Equal(finished == null, failure != null);
        Assert.Equal((finished, partial), (TextOf(package.mFilePath!), TextOf(package.mFilePath + ".tmp")));
    }

    /// <summary>
    /// The folder "data-twin" begins with the same letters as "data", so a bare prefix comparison
    /// of paths would let it pass. The last row puts an absolute path into the archive.
    /// </summary>
    [Theory]
    [InlineData("Xml/new.txt", DownloadMgr.State.E_DOWNLOAD_FINISHED)]
    [InlineData("../escaped.txt", DownloadMgr.State.E_UNZIP_FAILED)]
    [InlineData("Xml/../../escaped.txt", DownloadMgr.State.E_UNZIP_FAILED)]
    [InlineData("..\\escaped.txt", DownloadMgr.State.E_UNZIP_FAILED)]
    [InlineData("../data-twin/escaped.txt", DownloadMgr.State.E_UNZIP_FAILED)]
    [InlineData("{outside}/escaped.txt", DownloadMgr.State.E_UNZIP_FAILED)]
    public void An_archive_is_unpacked_whole_inside_the_data_folder_or_not_at_all(
        string entry,
        DownloadMgr.State outcome
    )
    {
        var path = Path.Combine(Engine.Devices.App.DataFolder, "a.zip");
        // The archive must be closed before Run, since the zip directory is written on disposal.
        using (var archive = ZipFile.Open(path, ZipArchiveMode.Create))
        {
            // The harmless entry comes first: when the second one is rejected, "first.txt" must
            // not remain either.
            foreach (var name in new[] { "first.txt", entry.Replace("{outside}", Folder) })
            {
                using var writer = new StreamWriter(archive.CreateEntry(name).Open());
                writer.Write("text");
            }
        }

        Assert.Equal(outcome, Run("http://unused/a.zip"));
        // Success leaves the two unpacked files and no archive; failure leaves nothing in the
        // whole tree.
        Assert.Equal(
            outcome == DownloadMgr.State.E_DOWNLOAD_FINISHED ? 2 : 0,
            Directory.GetFiles(Folder, "*", SearchOption.AllDirectories).Length
        );
    }

    [Theory]
    [InlineData("http://unused/..")]
    [InlineData("http://unused/")]
    [InlineData("http://unused/..\\kept.zip")]
    public void An_address_cannot_name_a_file_outside_the_data_folder(string url)
    {
        File.WriteAllText(Path.Combine(Folder, "kept.zip"), "precious");

        Assert.Equal(DownloadMgr.State.E_DOWNLOAD_ERROR, Run(url));
        // The neighbouring file must still be there and be alone, so neither the download nor
        // DeleteAllFiles reached it.
        Assert.EndsWith("kept.zip", Assert.Single(Directory.GetFiles(Folder, "*", SearchOption.AllDirectories)));
    }

    /// <summary>
    /// Main leaves its work to the background, so the state is read once that is idle, or the test
    /// fails after 20 seconds.
    /// </summary>
    private static DownloadMgr.State Run(string url)
    {
        var manager = new DownloadMgr();
        manager.Main([new VersionItem { version = "2", url = url }]);
        Assert.True(BackgroundWork.WaitUntilIdle(TimeSpan.FromSeconds(20)));
        manager.DeleteAllFiles();
        return DownloadMgr.mStaStatus;
    }

    private static string? TextOf(string path) => File.Exists(path) ? File.ReadAllText(path) : null;

    private static async Task Answer(TcpListener listener, string[] answers)
    {
        foreach (var answer in answers)
        {
            using var client = await listener.AcceptTcpClientAsync().ConfigureAwait(false);
            using var request = new StreamReader(client.GetStream());
            // Reads the request head up to its blank line before answering.
            while (request.ReadLine() is { Length: > 0 }) { }
            // The close header makes the client open a new connection for the next answer in the
            // script.
            client.Client.Send(
                Encoding.ASCII.GetBytes("HTTP/1.1 " + answer.Replace("\r\n\r\n", "\r\nConnection: close\r\n\r\n"))
            );
        }
    }
}
