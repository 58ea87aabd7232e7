using Game.Tests.Drawn;
using Game.Tests.Space;
using Tarnwel;

namespace Game.Tests.Save.Strikes;

/// <summary>A game in a process of its own, which saves or flies until somebody kills it, and tells what it has done.</summary>
static class Victim
{
    public const string SAVES = "saves", FLIES = "flies", READY = "ready", SAVED = "saved ", IN = "in ";

    /// <param name="args">The player's folder, and what the game does.</param>
    public static void Run(string[] args)
    {
        Folders.Persistent = args[0];
        bool flies = args[1] == FLIES;
        using var window = Installed.Start(["--seed=5", .. flies ? ["--holo"] : Array.Empty<string>()]);
        window.World.PlankBank = 1;
        if (!window.World.WriteSave()) throw new IOException("The party can't be saved.");
        Console.WriteLine(READY);
        if (flies) Fly(window);
        else Save(window);
    }

    /// <summary>Each save has one more plank than the last.</summary>
    static void Save(WindowParty window)
    {
        for (int planks = 2; ; planks++)
        {
            window.World.PlankBank = planks;
            if (window.World.WriteSave()) Console.WriteLine(SAVED + planks);
            window.Party.Frames();
        }
    }

    static void Fly(WindowParty window)
    {
        var journey = new Journey(window.Party);
        for (int flight = 0; ; flight++)
        {
            string to = flight % 2 == 0 ? "desert" : "wastes";
            journey.To(to);
            window.World.WriteSave();
            Console.WriteLine(IN + to);
            journey.Ascend();
        }
    }
}
