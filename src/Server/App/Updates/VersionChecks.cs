/*
 * Both checks share NewerThan, which compares the client's resource version with the archives in
 * the downloads folder and builds their addresses. Only the game check also reports the current
 * client version.
 */
namespace Fernreach.Server.App.Updates;

/// <summary>Tells a client whether it is current, and which archives it lacks.</summary>
public sealed class VersionChecks : Handler
{
    [Handles(ProtocolId.E_CHECK_GAME_VERSION_16001)]
    private VersionWSC CheckGame(VersionWCS request)
    {
        var reply = new VersionWSC { ver = Call.Options.CurrentClient };
        reply.res.AddRange(NewerThan(request.resversion, ResourcePackages.Updates));
        return reply;
    }

    [Handles(ProtocolId.E_CHECK_EXTERNAL_VERSION_16002)]
    private VersionSmallWSC CheckExtras(VersionSmallWCS request)
    {
        var reply = new VersionSmallWSC();
        reply.res.AddRange(NewerThan(request.resversion, ResourcePackages.Extras));
        return reply;
    }

    private IEnumerable<VersionItem> NewerThan(string? installed, string kind)
    {
        // Missing or non-numeric versions are refused here, before any archive is listed.
        Require(int.TryParse(installed, out var version), "The game sent a resource version that makes no sense.");
        // The order of List, oldest first, is kept: a client at 3 with archives 2, 4 and 5 on
        // offer gets 4, then 5.
        return ResourcePackages
            .List(Call.Options, kind)
            .Where(archive => archive.Version > version)
            .Select(archive => new VersionItem
            {
                version = $"{archive.Version}",
                url = $"{Call.BaseUrl}{ResourcePackages.UrlPath}/{archive.FileName}",
            });
    }
}
