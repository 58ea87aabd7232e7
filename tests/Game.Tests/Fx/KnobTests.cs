using Game.Tests.Config;
using Tarnwel;

namespace Game.Tests.Fx;

/// <summary>In the code a puff has 5 motes and lives 0.55 seconds.</summary>
public sealed class KnobTests : IDisposable
{
    readonly ConfigFolder folder = new();

    public void Dispose()
    {
        Tarnwel.Fx.ResetAll();
        folder.Dispose();
    }

    static Tarnwel.Fx.Knob Knob(string key) => Tarnwel.Fx.All.Single(k => k.Key == key);

    [Fact]
    public void WhatWasMovedComesBackFromTheFile()
    {
        var (life, count, dust) = (Knob("Puff.LIFE"), Knob("Puff.MOTES"), Knob("ScrapeDust.DUST"));
        (life.Value, count.Value, dust.Tint) = (0.4f, 7.5f, new Color32(42, 36, 32, 255));
        Assert.Equal(["Puff.LIFE = 0.4f;", "Puff.MOTES = 8;", "ScrapeDust.DUST = new Color(0.1647f, 0.1412f, 0.1255f);"],
            Tarnwel.Fx.Dump().Split('\n', StringSplitOptions.RemoveEmptyEntries));
        Tarnwel.Fx.Save();
        Tarnwel.Fx.ResetAll();
        Assert.Equal((0.55f, 5, 0), (Puff.LIFE, Puff.MOTES, Tarnwel.Fx.MovedCount));
        Tarnwel.Fx.Load();
        Assert.Equal((0.4f, 8, 3), (Puff.LIFE, Puff.MOTES, Tarnwel.Fx.MovedCount));
        Assert.Equal(new Color32(42, 36, 32, 255), (Color32)ScrapeDust.DUST);
        Assert.Empty(folder.Complaints);
    }

    /// <summary>In a network game the knobs stand as in the code. Turning one then must not cost what the file holds.</summary>
    [Fact]
    public void WhatWasTunedOutlivesAGameForTwo()
    {
        Knob("Puff.LIFE").Value = 0.4f;
        Tarnwel.Fx.Save();
        Lockstep.On = Lockstep.Pair = true;
        Tarnwel.Fx.Load();
        Assert.Equal(0.55f, Puff.LIFE);
        Knob("Puff.MOTES").Value = 8;
        Tarnwel.Fx.Save();
        Lockstep.Stop();
        Assert.Equal(0.4f, Puff.LIFE);
    }

    /// <summary>As when a developer tries another size of the screen, and tunes an effect there.</summary>
    [Fact]
    public void TwoCopiesOfTheGameKeepEachOthersKnobs()
    {
        const string OTHERS = """{"knobs": [{"key": "Puff.MOTES", "now": "8", "code": "5"}]}""";
        Tarnwel.Fx.Load();
        Knob("Puff.LIFE").Value = 0.4f;
        File.WriteAllText(folder.In("settings", "effects.json"), OTHERS);
        Tarnwel.Fx.Save();
        Tarnwel.Fx.Load();
        Assert.Equal((0.4f, 8), (Puff.LIFE, Puff.MOTES));

        Tarnwel.Fx.ResetAll();
        File.WriteAllText(folder.In("settings", "effects.json"), OTHERS);
        Tarnwel.Fx.Save();
        Tarnwel.Fx.Load();
        Assert.Equal(0, Tarnwel.Fx.MovedCount);
    }

    [Fact]
    public void EveryEffectWithNumbersOfItsOwnCanBeTuned() =>
        Assert.All(FxKit.Items.Where(item => item.Owners.Length > 0), item => Assert.NotEmpty(item.Owners.SelectMany(Tarnwel.Fx.Of)));

    /// <summary>
    /// The sliders go from 2 to 16 and from 0 to 400; ten times their ends can be typed in. A gust with more streaks than a float
    /// can count down would never end.
    /// </summary>
    [Theory]
    [InlineData("Puff.MOTES",       40,     40)]
    [InlineData("Puff.MOTES",       1e12f,  160)]
    [InlineData("Puff.MOTES",       -1e12f, 2)]
    [InlineData("WindGrit.STREAKS", 1e12f,  4000)]
    public void ANumberIsNeverMoreThanTheGameCanBear(string key, float typed, float kept)
    {
        var knob = Knob(key);
        knob.Value = typed;
        Assert.Equal(kept, knob.Value);
        File.WriteAllText(folder.In("settings", "effects.json"),
            $$"""{"knobs": [{"key": "{{key}}", "now": "{{Maths.RoundInt(typed)}}", "code": "{{knob.Code}}"}]}""");
        Tarnwel.Fx.ResetAll();
        Tarnwel.Fx.Load();
        Assert.Equal(kept, knob.Value);
    }

    /// <summary>Robots and creatures burst in the developers' game by these numbers, too.</summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(0)]
    [InlineData(1e12f)]
    public void EveryEffectPlaysWhateverIsTyped(float typed)
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(3);
        foreach (var knob in Tarnwel.Fx.All.Where(knob => !knob.IsColor)) knob.Value = typed;
        foreach (var item in FxKit.Items)
        {
            item.Spawn?.Invoke(Tarnwel.Fx.SPOT);
            for (int i = 0; i < 30; i++)
            {
                item.Frame?.Invoke(Tarnwel.Fx.SPOT, i / 30f);
                party.Frames();
            }
        }
    }

    [Theory]
    [InlineData("""{"knobs": [{"key": "Puff.LIFE", "now": "0.4", "code": "0.55"}]}""", 0.4f, 0)]
    [InlineData("""{"knobs": [{"key": "Puff.LIFE", "now": "0.4", "code": "0.5"}]}""", 0.55f, 0)]    // the code was changed since
    [InlineData("""{"knobs": [{"key": "Puff.NOISE", "now": "1", "code": "2"}]}""", 0.55f, 0)]   // no such knob
    [InlineData("""{"knobs": [{"key": "Puff.LIFE", "now": "0.4", "code": "0.5""", 0.55f, 1)]         // cut off
    [InlineData("", 0.55f, 0)]
    [InlineData("""{"knobs": [null, {"key": "Puff.LIFE", "now": "1e99", "code": "0.55"}]}""", 0.55f, 0)]
    public void AFileMayBeOldOrDamaged(string text, float life, int complaints)
    {
        File.WriteAllText(folder.In("settings", "effects.json"), text);
        Tarnwel.Fx.Load();
        Assert.Equal(life, Puff.LIFE);
        Assert.Equal(complaints, folder.Complaints.Length);

        // What can't be read may still be mended by hand.
        Tarnwel.Fx.Save();
        Assert.Equal(complaints > 0, File.Exists(folder.In("settings", "effects.json.broken")));
    }
}
