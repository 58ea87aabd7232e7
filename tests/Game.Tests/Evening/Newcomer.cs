using System.Reflection;
using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Evening;

/// <summary>Somebody with an empty player's folder, who looks at the world in a real window.</summary>
sealed class Newcomer : Player
{
    /// <summary>Gives a run with launch keys the saves and the tutorial that players have.</summary>
    const string AS_A_PLAYER = "--saving";

    WindowParty window;

    public Newcomer() => Start("--seed=5", "--intro", AS_A_PLAYER);

    public override Party Party => window.Party;

    void Start(params string[] keys)
    {
        SitDown();
        window = new(keys);
        // The keys only fix his world. In all else it is the players' game, with lessons and without cheats: 0 makes the game
        // believe that it was started without keys.
        typeof(World).GetField("keyLaunch", BindingFlags.NonPublic | BindingFlags.Static).SetValue(null, 0);
        if (!ReleaseMode.On) ReleaseMode.Toggle();
        Wait(0.5f);
    }

    /// <summary>Draws what he sees now, and keeps the picture among the results.</summary>
    public void Look(string name)
    {
        // The sky is painted again once a camera has seen it.
        window.Take();
        var photo = window.Take();
        photo.Keep("evening " + name);
        Assert.False(photo.Blank);
    }

    /// <summary>Leaves the game by the last row of its menu, and starts the program again.</summary>
    public void QuitAndReturn()
    {
        Press(Key.Escape);
        Assert.True(ReleaseMenu.IsOpen);
        // A key that is held runs down to the last row.
        for (int i = 0; i < 120; i++) Frame(Key.Down);
        Frame();
        Frame(Key.Enter);
        Until(() => App.Ending, 5);
        window.Dispose();
        Start(AS_A_PLAYER);
        Assert.True(World.Resumed);
    }

    public override void Dispose() => window.Dispose();
}
