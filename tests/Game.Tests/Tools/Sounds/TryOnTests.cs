using Game.Tests.Audio;
using Tarnwel;

namespace Game.Tests.Tools.Sounds;

/// <summary>What was decided in the sound designer, as the game plays it after a start without the settings window.</summary>
public class TryOnTests
{
    /// <summary>A sound with three variations that take turns, and one with a single clip.</summary>
    const string TURNS = "cargo_shot", SINGLE = "ui_click";

    static string Decisions => Path.Combine(GameConfig.Folder, "sounds.json");

    static SoundStage Start(string decisions)
    {
        if (decisions != null) File.WriteAllText(Decisions, decisions);
        // Tests are batch runs, which otherwise play the shipped sounds.
        SoundForge.TryInBatch = true;
        return new();
    }

    /// <param name="marks">Number and mark of each variant. There is no mark "burn".</param>
    /// <param name="played">Numbers of the variants that the game plays.</param>
    [Theory]
    [InlineData("no file",  "123")]
    [InlineData("",         "123")]
    [InlineData("2ok",      "2")]
    [InlineData("3ok 1ok",  "13")]
    [InlineData("1drop",    "23")]
    [InlineData("1drop 2drop 3drop", "")]
    [InlineData("1burn",    "123")]
    public void TheGamePlaysTheAcceptedVariants(string marks, string played)
    {
        var rows = marks.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(m => $$"""{"id": "{{TURNS}}", "v": {{m[0]}}, "state": "{{m[1..]}}"}""");
        string file = $$"""{"marks": [{{string.Join(", ", rows)}}], "collapsed": ["Герой"]}""";
        using var stage = Start(marks == "no file" ? null : file);
        var clips = Sfx.Clips(TURNS).Select(c => c.Name == TURNS ? "1" : c.Name[^1..]);
        Assert.Equal(played, string.Concat(clips));
    }

    [Fact]
    public void KnobsAndLoudnessAreHeard()
    {
        using var stage = Start($$"""
            {"marks": [{"id": "{{SINGLE}}", "v": 1, "state": "ok"}], "volumes": [{"id": "{{SINGLE}}", "pct": 50}],
             "shapes": [{"id": "{{SINGLE}}", "v": 1, "pitch": 12, "tail": 100}]}
            """);
        // Twelve semitones up halve the length. A tail of 100 per cent cuts nothing off.
        var shipped = Assets.Load<AudioClip>("Sounds/game/" + SINGLE);
        var heard = Assert.Single(Sfx.Clips(SINGLE));
        Assert.Equal(shipped.Seconds / 2, heard.Seconds, 0.001f);
        Assert.Equal(shipped.Samples.Max(Math.Abs) / 2, heard.Samples.Max(Math.Abs), 0.02f);
    }

    /// <summary>
    /// Amounts beyond their range are clamped. The game's own tables say 50 for how far hero_legs is heard, and 4.25 for the
    /// warlord's steps per second.
    /// </summary>
    [Theory]
    [InlineData(null,  0.5f)]
    [InlineData(100,   1)]
    [InlineData(3,     0.05f)]
    [InlineData(900,   2)]
    public void ADecisionGoesBeforeTheGamesOwnTable(int? pct, float reach)
    {
        using var stage = Start(pct == null ? "{}" : $$"""{"reaches": [{"id": "hero_legs", "pct": {{pct}}}]}""");
        Assert.Equal(reach, Sfx.Reach("hero_legs"), 0.001f);
        Assert.Equal(4.25f, Sfx.PulseRate("warlord_step"), 0.001f);
    }

    [Fact]
    public void AnUnreadableFileIsNeverWrittenOver()
    {
        const string BROKEN = "{\"marks\": [";
        using var stage = Start(BROKEN);
        new SoundForge(owner: null, new("tool")).Save();
        SoundForge.WaitWritten();
        Assert.Equal(BROKEN, File.ReadAllText(Decisions));
        Assert.Equal(3, Sfx.Clips(TURNS).Count);
    }

    [Fact]
    public void WhatWasReadIsWrittenBack()
    {
        const string KEPT = """
            {"marks": [{"id": "cargo_shot", "v": 9, "state": "want_free"}, {"id": "gone", "v": 1, "state": "ok"}],
             "palette": {"focus": "#0aff00"}, "trims": [{"id": "cargo_shot", "v": 2, "a": 0.5, "b": 1}]}
            """;
        using var stage = Start(KEPT);
        var tool = new SoundForge(owner: null, new("tool"));
        // Saves that follow each other quickly may skip all but the last.
        for (int i = 0; i < 3; i++) tool.Save();
        SoundForge.WaitWritten();
        var file = Json.Read<SoundForge.Marks>(File.ReadAllText(Decisions));
        // Marks of a sound that the game no longer has are dropped, but not those of a variant that isn't there.
        Assert.Equal(("cargo_shot", 9, "want_free"), file.marks.Select(m => (m.id, m.v, m.state)).Single());
        Assert.Equal("#0AFF00", file.palette.focus);
        Assert.Equal((2, 0.5f, 1), file.trims.Select(t => (t.v, t.a, t.b)).Single());
    }
}
