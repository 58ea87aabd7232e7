using Game.Tests.Drawn;
using Game.Tests.Space;
using Tarnwel;

namespace Game.Tests.Save.Strikes;

/// <summary>A game in a process of its own, which saves or flies until somebody kills it, and tells what it has done.</summary>
static class Victim
{
    /// <summary>What the game can be told to do.</summary>
    public const string SAVES = "saves", FLIES = "flies";

    /// <summary>The game's first line of output, once it has saved for the first time.</summary>
    public const string READY = "ready";

    /// <summary>Begins a line for each further save; the number of planks in it follows.</summary>
    public const string SAVED = "saved ";

    /// <summary>Begins a line for each flight, once the game has landed and saved; the biome's key follows.</summary>
    public const string IN = "in ";

    /// <param name="args">The folder for all that it writes, and what the game does.</param>
    public static void Run(string[] args)
    {
        LiveIn(args[0]);
        bool flies = args[1] == FLIES;
        using var window = Installed.Start(["--seed=5", .. flies ? ["--holo"] : Array.Empty<string>()]);
        window.World.PlankBank = 1;
        if (!window.World.WriteSave()) throw new IOException("The party can't be saved.");
        Console.WriteLine(READY);
        if (flies) Fly(window);
        else Save(window);
    }

    /// <summary>Makes the game of this process keep all its files in a folder.</summary>
    public static void LiveIn(string folder) =>
        (Folders.Persistent, Folders.Cache) = (Path.Combine(folder, "player"), Path.Combine(folder, "cache"));

    /// <summary>
    /// Each save has one more plank than the last. By turns they are written in the background, as during play, and at once, as
    /// by the menu.
    /// </summary>
    static void Save(WindowParty window)
    {
        for (int planks = 2; ; planks++)
        {
            int now = planks;
            window.World.PlankBank = now;
            if (now % 2 == 0) SaveGame.WriteInPlay(window.World.Capture(), () => Console.WriteLine(SAVED + now));
            else if (window.World.WriteSave()) Console.WriteLine(SAVED + now);
            window.Party.Frames();
        }
    }

    /// <summary>Flies from each biome to the next, and from the last to the first.</summary>
    static void Fly(WindowParty window)
    {
        var journey = new Journey(window.Party);
        for (int flight = 1; ; flight++)
        {
            string to = Biomes.All[flight % Biomes.All.Length].Key;
            journey.To(to);
            window.World.WriteSave();
            Console.WriteLine(IN + to);
            journey.Ascend();
        }
    }
}
