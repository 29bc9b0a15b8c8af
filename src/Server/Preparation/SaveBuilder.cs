namespace Fernreach.Server.Preparation;

/// <summary>Builds a prepared save from the shares that features mark with <see cref="PreparesAttribute"/>.</summary>
public static class SaveBuilder
{
    /// <summary>Creates an ordinary account with a player of the same name on the first realm.</summary>
    /// <returns>The player's id.</returns>
    /// <param name="realm">Its place in the list of realms.</param>
    public static int Prepare(
        this StandInServer server,
        PreparedSave save,
        string name,
        string password,
        int realm = 0
    ) =>
        server.Dispatcher.Run(call =>
        {
            var accountId = call.Get<LoginServer>().CreateAccount(name, password);
            var realmId = call.Options.Realms[realm].Id;
            call.Database.Execute("UPDATE accounts SET last_realm = $1 WHERE id = $2", realmId, accountId);
            var player = call.Get<Gate>()
                .CreatePlayer(
                    accountId,
                    realmId,
                    new()
                    {
                        name = name,
                        gender = 1,
                        modelName = HeroModels.Male,
                    }
                );
            foreach (var share in Registry.Preparations(save))
                share.Invoke(player.Get(share.Owner));
            return player.Id;
        });
}
