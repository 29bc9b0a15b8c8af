/*
 * Shows the friend window in its various tabs, and some of its rows and panels on their own.
 * Scenes with a game let bots act first, then open the window through Nobody and click to the tab
 * they want. The scenes without a game fill prefabs with made-up friends from one helper.
 */
namespace Fernreach.Dev.Gallery.Social.Friends;

public static class FriendsGallery
{
    [Shown]
    public static void Nobody() => JxFriendListWindow.Create();

    [Shown]
    public static void Requests(Game game) =>
        game.WithBots().BotApplies(1).BotApplies(8).BotApplies(16).Run(Nobody).Click("FriendPanel/Requests");

    [Shown]
    public static void Mine(Game game)
    {
        // Leaves the window on the request tab with three applications, which the clicks on Accept
        // below rely on.
        Requests(game);
        // Accepts two of the three applications, with a pause between the clicks so that the list
        // can react to the first.
        game.Click("Accept").Pass(1).Click("Accept").Click("FriendPanel/Mine").Pass(4);
    }

    [Shown]
    public static void Find(Game game) =>
        game.WithBots().Run(Nobody).Click("FriendPanel/Find").Click("Add friend", 1).Pass(3);

    [Shown(OwnDeeds = ["BlackListPanel/"])]
    public static void Blocked(Game game) =>
        game.WithBots()
            .Run(Nobody)
            .Click("FriendPanel/Find")
            .Click("FriendItem/Name")
            .Click("Btn_0")
            .Click("FriendPanel/Blocked");

    [Shown(IsInert = true)]
    public static void SeparatePanels()
    {
        var panel = ResourceMgr.CreateUiPrefab("AddFriendsPanel")!;
        Add<JxRecommendItem>("RecommendItem", "RecommendFriend/RecommendFriendPanel/List/Grid")
            .SetFriendData(Friend("Brannoch"));
        // This row and the next take only the inner friendInfo, so the offtime set by the helper
        // does not reach them.
        Add<JxWaitReceiveItem>("WaitReceiveItem", "WaitReceivePanel/Grid")
            .SetFriendData(new() { friendInfo = Friend("Wagtail").friendInfo });
        Add<JxWaitRequestItem>("WaitRequestItem", "WaitRequestPanel/Grid")
            .SetFriendData(new() { friendInfo = Friend("Wren").friendInfo });

        // Captures the panel created above, so it can only be called once that exists. It asks the
        // grid for a later arrangement before the row is added, so that the new row is included.
        T Add<T>(string template, string grid)
            where T : Component
        {
            panel.Child<Grid>(grid).ArrangeLater();
            return ResourceMgr.CreateUiPrefab<T>(template, panel.Child(grid));
        }
    }

    [Shown]
    public static void Details() =>
        ResourceMgr.CreateUiPrefab<JxCheckFriendDataPanel>("CheckFriendDataPanel").Show(Friend("Brannoch"), null);

    private static FriendData Friend(string name) =>
        new()
        {
            offtime = 7400,
            friendInfo = new()
            {
                name = name,
                lv = 23,
                fightingCapacity = 3120,
            },
        };
}
