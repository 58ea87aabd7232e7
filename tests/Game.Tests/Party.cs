using Tarnwel;

namespace Game.Tests;

/// <summary>
/// A whole game on the null host that a test drives frame by frame, begun with launch keys. An error in the log that
/// nobody expected fails the test.
/// </summary>
public sealed class Party : IDisposable
{
    const string MISSING = "Разметчик, ОБЯЗАТЕЛЬНОЕ: нет — ";

    public readonly List<string> Said = [], Errors = [];

    /// <summary>What the planner misses in this world. It fails only the tests that ask: some things can't be built yet.</summary>
    public readonly List<string> Missing = [];
    bool expected;

    public Party(params string[] keys)
    {
        Log.Written += Hear;
        World.DefineScene();
        App.Begin(["-batchmode", .. keys]);
    }

    public World World => World.I;

    public void Frames(int count = 1)
    {
        for (int i = 0; i < count; i++) App.Frame();
    }

    public void Seconds(float seconds) => Frames((int)MathF.Ceiling(seconds * 60));

    /// <summary>Hands over the errors so far, so that they don't fail the test.</summary>
    public List<string> TakeErrors()
    {
        expected = true;
        return Errors;
    }

    /// <summary>Where every thing of the world is and what the dice say next. Effects may differ: they only dress it.</summary>
    public string Picture()
    {
        var things = Scenes.All<Entity>(inactiveToo: true).Select(e => $"{e.Object.Name} {e.Pos} {e.Object.Angle} {e.Object.ActiveInTree} {e.Band} {e.Owed}");
        string clock = $"{World.Day} {World.CycleT} {World.Daylight} {WorldTime.Now}";
        string chance = $"{Dice.Tick} {Dice.Next()}";
        return $"{clock} {chance}\n{string.Join('\n', things)}";
    }

    void Hear(string message, string stack, LogLevel level)
    {
        if (message.StartsWith(MISSING, StringComparison.Ordinal)) Missing.Add(message[MISSING.Length..]);
        else (level >= LogLevel.Error ? Errors : Said).Add(message);
    }

    public void Dispose()
    {
        App.End();
        // The developers' switches live as long as the program: the next party must not begin with this one's.
        Cheats.InfiniteEnergy = Cheats.FreeBuilds = Cheats.Peace = false;
        Cheats.TimeScale = 1;
        Scenes.Define(0, static () => { });
        Log.Written -= Hear;
        if (!expected) Assert.True(Errors.Count == 0, string.Join("\n", Errors));
    }
}
