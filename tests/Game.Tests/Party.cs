using System.Runtime.CompilerServices;
using Tarnwel;

namespace Game.Tests;

/// <summary>
/// A whole game without a window: a test gives it launch keys such as "--seed=5" and drives it frame by frame. An error in the
/// log that nobody expected fails the test. It ends as a program does: only its files are left, and the next Party starts
/// afresh or goes on from them.
/// </summary>
public sealed class Party : IDisposable
{
    /// <summary>Begins the log's line on a thing that every world needs, and for which this one had no room.</summary>
    const string NO_ROOM = "Разметчик, ОБЯЗАТЕЛЬНОЕ: нет — ";

    /// <summary>The log's lines so far, without errors.</summary>
    public readonly List<string> Said = [];

    /// <summary>
    /// What this world had no room for. It fails only the tests that ask, as that happens to a few worlds in a thousand.
    /// </summary>
    public readonly List<string> Unplaced = [];

    /// <summary>The program's static fields as they were before this party; they are put back at its end.</summary>
    readonly Statics before = new();
    readonly ErrorWatch errors;

    public Party(params string[] keys) : this(window: false, keys) { }

    /// <param name="window">whether to open a real window, for <see cref="Drawn.WindowParty"/></param>
    internal Party(bool window, string[] keys)
    {
        errors = new(Hear);
        World.DefineScene();
        Assert.True(App.Begin(window ? keys : ["-batchmode", .. keys]), "No window can be opened here.");
    }

    public World World => World.I;

    public void Frames(int count = 1)
    {
        for (int i = 0; i < count; i++) App.Frame();
    }

    /// <summary>Plays on for some seconds of 60 frames each.</summary>
    public void Seconds(float seconds) => Frames((int)MathF.Ceiling(seconds * 60));

    /// <summary>Plays on until something is true, and fails if it isn't within this number of seconds.</summary>
    public void Until(Func<bool> done, float seconds, [CallerArgumentExpression(nameof(done))] string what = "")
    {
        for (int left = (int)(seconds * 60); left > 0 && !done(); left--) App.Frame();
        Assert.True(done(), $"Not within {seconds} s: {what}");
    }

    /// <summary>Hands over the errors so far, so that they don't fail the test. Later ones still do.</summary>
    public List<string> TakeErrors() => errors.Take();

    /// <summary>
    /// Where every thing is, and the dice's next number, which it uses up. Effects are left out: they may differ.
    /// </summary>
    public string Picture()
    {
        var things = Scenes.All<Entity>(inactiveToo: true)
            .Select(e => $"{e.Object.Name} {e.Pos} {e.Object.Angle} {e.Object.ActiveInTree} {e.Band} {e.Owed}");
        string clock = $"{World.Day} {World.CycleT} {World.Daylight} {WorldTime.Now}";
        string chance = $"{Dice.Tick} {Dice.Next()}";
        return $"{clock} {chance}\n{string.Join('\n', things)}";
    }

    /// <summary>Keeps a line of the log; returns true for an error that mustn't fail the test.</summary>
    bool Hear(string message, LogLevel level)
    {
        bool unplaced = message.StartsWith(NO_ROOM, StringComparison.Ordinal);
        if (unplaced) Unplaced.Add(message[NO_ROOM.Length..]);
        else if (level < LogLevel.Error) Said.Add(message);
        return unplaced;
    }

    public void Dispose()
    {
        App.End();
        before.GoBack();
        errors.Dispose();
    }
}
