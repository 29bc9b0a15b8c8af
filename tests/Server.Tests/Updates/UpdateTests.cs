/*
 * Tests how clients learn of resource archives, download them and are rewarded for it. The
 * constructor puts small archives into the package folder of a server that is already running, so
 * the tests depend on the server finding them after its start. Version checks, rewards and
 * registration go through TestClient, whereas downloads are plain HTTP requests.
 */
using System.Net;
using System.Net.Http.Headers;

namespace Fernreach.Server.Tests.Updates;

public sealed class UpdateTests : IDisposable
{
    private readonly TestServer _host = new();

    public UpdateTests()
    {
        var folder = Directory.CreateDirectory(ResourcePackages.FolderOf(_host.Server.Options)).FullName;
        // The names are out of order, and sorted as text 10 would come before 2 and 3. The name
        // notes.zip belongs to neither series. Each digit of the content equals its own offset,
        // which makes ranges easy to read.
        foreach (var name in new[] { "update-2.zip", "update-10.zip", "update-3.zip", "extra-4.zip", "notes.zip" })
            File.WriteAllText(Path.Combine(folder, name), "0123456789");
    }

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The client is not logged in, as the version checks must work before that. From version 2 it
    /// is offered 3 and then 10, in numeric order and without 2 itself. Extras form a series of
    /// their own, so from 0 only number 4 is offered.
    /// </summary>
    [Fact]
    public void A_client_is_offered_the_archives_after_its_version_in_order()
    {
        var client = new TestClient(_host);
        var updates = client.Ask<VersionWSC>(
            ProtocolId.E_CHECK_GAME_VERSION_16001,
            new VersionWCS { version = "1.5.9", resversion = "2" }
        );
        var extras = client.Ask<VersionSmallWSC>(
            ProtocolId.E_CHECK_EXTERNAL_VERSION_16002,
            new VersionSmallWCS { version = "1.5.9", resversion = "0" }
        );

        Assert.Equal("1.5.9", updates.ver?.version);
        Assert.Equal(["3", "10"], updates.res.Select(item => item.version));
        Assert.EndsWith("/downloads/extra-4.zip", Assert.Single(extras.res).url);
    }

    /// <summary>
    /// The files have 10 bytes: a range from 6 gives the last four, and one from 10 starts just
    /// past the end. The file notes.zip exists but is not served. In the last name %2F stands for a
    /// slash, so it is a path rather than a file name and is not found either.
    /// </summary>
    [Theory]
    [InlineData("update-2.zip", null, HttpStatusCode.OK, "0123456789")]
    [InlineData("update-2.zip", 6, HttpStatusCode.PartialContent, "6789")]
    [InlineData("update-2.zip", 10, HttpStatusCode.RequestedRangeNotSatisfiable, "")]
    [InlineData("notes.zip", null, HttpStatusCode.NotFound, "")]
    [InlineData("..%2Fdownloads%2Fupdate-2.zip", null, HttpStatusCode.NotFound, "")]
    public async Task Archives_and_nothing_else_are_served_by_range(
        string name,
        int? from,
        HttpStatusCode status,
        string body
    )
    {
        using var http = new HttpClient();
        // Without an end the range runs to the last byte, and without a header the whole file is
        // asked for.
        http.DefaultRequestHeaders.Range = from == null ? null : new RangeHeaderValue(from, null);
        using var reply = await http.GetAsync(
            $"{_host.Server.Url}/downloads/{name}",
            TestContext.Current.CancellationToken
        );

        Assert.Equal(
            (status, body),
            (reply.StatusCode, await reply.Content.ReadAsStringAsync(TestContext.Current.CancellationToken))
        );
    }

    /// <summary>
    /// The version that counts here is 4, the number of the extra archive, although the updates go
    /// up to 10.
    /// </summary>
    [Fact]
    public void The_download_reward_is_given_once_and_only_for_the_latest_version()
    {
        var client = _host.Join(PreparedSave.NewPlayer);
        client.Refused(ProtocolId.E_DOWNLOAD_REWARD_6510, new GetDownloadRewardCS { ver = "3" });
        // Send does not check for a refusal, so the question that follows is what proves that the
        // reward was given.
        client.Send(ProtocolId.E_DOWNLOAD_REWARD_6510, new GetDownloadRewardCS { ver = "4" });

        Assert.True(
            client
                .Ask<IsGetDownloadRewardSC>(
                    ProtocolId.E_IS_GET_DOWNLOAD_REWARD_6511,
                    new IsGetDownloadRewardCS { ver = "4" }
                )
                .isGet
        );
        client.Refused(ProtocolId.E_DOWNLOAD_REWARD_6510, new GetDownloadRewardCS { ver = "4" });
    }

    /// <summary>
    /// An MD5 digest has 32 hexadecimal digits, so "c" cannot match. Refused fails the test if the
    /// server accepts the request, so no other check is needed.
    /// </summary>
    [Fact]
    public void A_device_registration_with_a_wrong_signature_is_refused() =>
        new TestClient(_host).Refused(
            ProtocolId.E_DEVICE_ACTIVE_21000,
            new RegisterDeviceWCS
            {
                sys = "a",
                platform = "b",
                md5 = "c",
            }
        );
}
