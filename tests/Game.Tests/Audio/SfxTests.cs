using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text.RegularExpressions;
using Tarnwel;

namespace Game.Tests.Audio;

public partial class SfxTests
{
    /// <summary>How far a sound at the edge of the view leans to its side, where 1 would be one ear alone.</summary>
    const float PAN_AT_THE_EDGE = 0.6f;

    /// <summary>A sound fades evenly, and is silent 600 pixels away.</summary>
    [Theory]
    [InlineData("bang",   0,    1)]
    [InlineData("bang",   300,  0.5f)]
    [InlineData("bang",   -150, 0.75f)]
    [InlineData("bang",   598,  0)]      // too faint to begin
    [InlineData("gun_mg", 598,  0.4f)]   // battle is heard from farther away
    public void SoundsFadeWithDistanceAndLeanToTheirSide(string id, float x, float volume)
    {
        using var stage = new SoundStage();
        stage.Make(id);
        Sfx.At(id, x, 0);
        var heard = SoundStage.Heard(id);
        if (volume == 0) Assert.Empty(heard);
        else
        {
            var source = Assert.Single(heard);
            Assert.Equal(volume, source.Volume, 0.01f);
            Assert.Equal(Math.Clamp(x / stage.World.ViewHalf, -1, 1) * PAN_AT_THE_EDGE, source.Pan, 0.01f);
        }
    }

    [Fact]
    public void ASoundFollowsWhoMadeItUntilHeCutsIt()
    {
        using var stage = new SoundStage();
        stage.Make("roar");
        var beast = new SceneObject("beast").Add<Roarer>();
        // Its mouth is a little ahead of it.
        Sfx.From(beast, "roar", 50, 0);
        var source = Assert.Single(SoundStage.Heard("roar"));
        beast.Object.Position = new(250, 0);
        stage.Frames(1);
        Assert.Equal(0.5f, source.Volume, 0.01f);

        // Only the sound's own maker can cut it.
        Sfx.Cut(this, "roar");
        stage.Frames(5);
        Assert.True(source.Playing);
        Sfx.Cut(beast, "roar");
        stage.Frames(1);
        Assert.InRange(source.Volume, 0.1f, 0.45f);
        stage.Frames(3);
        Assert.False(source.Playing);
    }

    /// <summary>A sound may play ten times at once, each time with all of its clips unless they take turns.</summary>
    [Theory]
    [InlineData(1, false, 10)]
    [InlineData(3, false, 30)]
    [InlineData(3, true,  10)]
    public void OneSoundNeverTakesAllVoices(int layers, bool turns, int voices)
    {
        using var stage = new SoundStage();
        GameConfig.I.sounds.repeatGap = 0;
        stage.Make("crowd", layers, turns);
        for (int i = 0; i < 20; i++) Sfx.At("crowd", 0, 0);
        Assert.Equal(voices, SoundStage.Heard("crowd").Length);
    }

    /// <summary>A laser strikes the eye in the rock in every frame of a second, and one hit in 0.2 seconds is heard.</summary>
    [Fact]
    public void ALasersHitsDontTakeAllVoices()
    {
        using var stage = new SoundStage();
        stage.Make("rift_hurt", seconds: 3);
        stage.Frames(60, static () => Sfx.At("rift_hurt", 0, 0));
        Assert.InRange(SoundStage.Heard("rift_hurt").Length, 4, 6);
    }

    [Fact]
    public void VariationsTakeTurnsAndTheSameMomentHasOneStart()
    {
        using var stage = new SoundStage();
        stage.Make("step", 3, turns: true);
        for (int i = 0; i < 4; i++)
        {
            Sfx.At("step", 0, 0);
            Sfx.At("step", 0, 0);
            stage.Frames(2);
        }
        Assert.Equal(["step", "step", "step__2", "step__3"], SoundStage.Heard("step").Select(s => s.Clip.Name).Order());
    }

    /// <summary>The small screen's letters click on while one world goes and the next one comes.</summary>
    [Fact]
    public void VariationsAlsoTakeTurnsWithoutAWorld()
    {
        using var stage = new SoundStage();
        stage.Make("click", 3, turns: true);
        stage.Make("clack", 2);
        string[] ids = ["click", "clack"];
        var voice = new FlatVoice(new("voice"), ids.ToDictionary(id => id, Sfx.Clips), ids.ToDictionary(id => id, _ => 1f),
            turns: [.. ids.Where(Sfx.TakesTurns)]);
        for (int i = 0; i < 4; i++) voice.Once("click");
        voice.Once("clack");
        Assert.Equal(["click", "click", "click__2", "click__3"], SoundStage.Heard("click").Select(s => s.Clip.Name).Order());
        Assert.Equal(2, SoundStage.Heard("clack").Length);
    }

    [Fact]
    public void APauseHoldsTheWorldsSoundsAndLeavesTheInterfaceAlone()
    {
        using var stage = new SoundStage();
        foreach (string id in (string[])["thud", "hum", "menu", "dawn"]) stage.Make(id, seconds: 5);
        Sfx.At("thud", 0, 0);
        Sfx.Sky("dawn");
        stage.Frames(60, () => Sfx.Hold(this, "hum", 0, y: 0));
        var (thud, hum) = (SoundStage.Heard("thud")[0], SoundStage.Heard("hum")[0]);
        Time.Scale = 0;
        stage.Frames(1);
        var (at, loud) = (thud.ClipFrame, hum.Volume);
        Sfx.At("menu", 0, 0);
        Assert.Empty(SoundStage.Heard("menu"));
        Sfx.Ui("menu");
        stage.Frames(600);
        Assert.False(thud.Playing || hum.Playing);
        Assert.Equal((at, loud), (thud.ClipFrame, hum.Volume));

        Time.Scale = 1;
        stage.Frames(2, () => Sfx.Hold(this, "hum", 0, y: 0));
        Assert.True(thud.Playing && hum.Playing);
        Assert.InRange(thud.ClipFrame, at, at + 4 * SoundStage.RATE / 60);
        Assert.True(hum.Volume >= loud);

        // Turning the sounds off in the menu silences those that play already.
        GameConfig.I.sounds.sfx = 0;
        stage.Frames(1);
        Assert.Equal((0, 0), (thud.Volume, SoundStage.Heard("dawn")[0].Volume));
    }

    [Fact]
    public void ALoopGoesWhenNobodyAsksForItAndComesBackWithoutANewStart()
    {
        using var stage = new SoundStage();
        stage.Make("hum", seconds: 10);
        // At half its reach, on the right.
        void Ask() => Sfx.Hold(this, "hum", 300, y: 0);
        stage.Frames(120, Ask);
        var source = Assert.Single(SoundStage.Heard("hum"));
        float side = source.Pan;
        Assert.Equal(0.5f, source.Volume, 0.01f);
        Assert.True(side > 0.2f);
        stage.Frames(20);
        Assert.InRange(source.Volume, 0.1f, 0.3f);
        Assert.Equal(side, source.Pan);
        stage.Frames(60, Ask);
        Assert.Same(source, Assert.Single(SoundStage.Heard("hum")));
        stage.Frames(130);
        Assert.Empty(SoundStage.Heard("hum"));
        Assert.False(source.Lives());
    }

    [Fact]
    public void ABeatKeepsItsTimeWhateverTheFramesDo()
    {
        using var stage = new SoundStage();
        stage.Make("tick", seconds: 0.5f);

        // Eight strokes per second are 0.125 seconds apart.
        Sfx.TryPulse("tick", 8);
        var strokes = new SortedSet<double>();
        int frame = 0;
        stage.Frames(120, () =>
        {
            Time.ForcedDelta = ++frame % 3 == 0 ? 0.09f : 0.01f;
            Sfx.Hold(this, "tick", 0, y: 0);
            foreach (var source in SoundStage.Heard("tick"))
                if (source.ClipFrame > 0) strokes.Add(Math.Round(Tarnwel.Engine.Audio.Clock - source.Seconds, 3));
        });
        double[] times = [.. strokes];
        Assert.InRange(times.Length, 25, 40);
        for (int i = 1; i < times.Length; i++) Assert.Equal(0.125, times[i] - times[i - 1], 0.001);
    }

    [Fact]
    public void QuickRepeatsClimbByASemitoneUntilAPause()
    {
        using var stage = new SoundStage();
        stage.Make("gramme", seconds: 0.1f);
        List<float> semitones = [];
        void Step()
        {
            Sfx.Step("gramme", 0, 0);
            semitones.Add(MathF.Round(12 * MathF.Log2(SoundStage.Heard("gramme")[0].Pitch)));
            stage.Frames(10);
        }
        for (int i = 0; i < 14; i++) Step();
        stage.Frames(100);
        Step();
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 12, 0], semitones);
    }

    /// <summary>A player moves quickly through the menu, or drags a volume: ten notes in a second, each of which rings for longer.</summary>
    [Fact]
    public void EveryNoteOfTheMenusMelodyIsHeard()
    {
        using var stage = new SoundStage();
        stage.Make("note", seconds: 1.5f);
        Time.Scale = 0;
        for (int i = 0; i < 20; i++)
        {
            float pitch = 1 + i / 100f;
            Sfx.UiPitch("note", pitch);
            Assert.Contains(SoundStage.Heard("note"), source => source.Pitch == pitch);
            stage.Frames(6);
            Assert.InRange(SoundStage.Heard("note").Length, 1, 6);
        }
    }

    /// <summary>
    /// The pitch walks up or down by steps in semitones. It begins again before it would be more than 12 semitones off.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1,  25)]
    [InlineData(5,    -1, 3)]
    [InlineData(20,   1,  1)]
    public void AWalkComesRoundAfterAnOctave(float step, int dir, int round)
    {
        var cfg = new PitchWalkCfg { on = true, step = step, dir = dir, gap = 10 };
        var walk = new PitchWalkState();
        float[] semitones = [.. Enumerable.Range(0, 2 * round).Select(i => walk.Next(cfg, i))];
        for (int i = 0; i < semitones.Length; i++) Assert.Equal(dir * step * (i % round), semitones[i]);
        Assert.Equal(round, PitchWalkState.CycleLength(cfg));
        Assert.Equal(0, walk.Next(cfg, 1000));
    }

    /// <summary>
    /// A gate opens, rests, closes and turns back at once: r rises, f falls, s stands. Two players' scenes look at it in each frame.
    /// </summary>
    [Fact]
    public void AMovingPartSoundsWhenItTurnsAndWhenItStops()
    {
        using var stage = new SoundStage();
        foreach (string id in (string[])["up", "down", "move", "stop"]) stage.Make(id, seconds: 0.01f);
        var gate = new MotionSound();
        string heard = "";
        float at = 0;
        foreach (char way in "sssrrrrssssffffrrrrss")
        {
            at += way == 'r' ? 0.1f : way == 'f' ? -0.1f : 0;
            for (int scene = 0; scene < 2; scene++) gate.Watch(at, x: 0, "up", "down", "move", "stop", this, y: 0);
            foreach (string id in (string[])["up", "down", "stop"])
                if (SoundStage.Heard(id).Length > 0) heard += id + " ";
            Assert.True(way == 's' || SoundStage.Heard("move").Length > 0);
            stage.Frames(2);
        }
        Assert.Equal("up stop down up stop ", heard);
    }

    [Theory]
    [InlineData(-250, 0)]       // too far from its near end
    [InlineData(100,  0.42f)]
    [InlineData(600,  1)]       // inside it is everywhere
    public void AStretchOfTheWorldIsHeardFromItsNearestEnd(float ear, float volume)
    {
        using var stage = new SoundStage();
        GameConfig.I.sounds.sfxReach = 300;
        stage.Make("woods", seconds: 5);
        stage.World.hero.X = ear;
        var woods = new SceneObject("woods");
        BackgroundSounds.Add(woods, "a test's woods", "woods", () => (275, 900));
        stage.Frames(150, BackgroundSounds.Tick);
        Assert.Equal(volume, SoundStage.Heard("woods").SingleOrDefault()?.Volume ?? 0, 0.01f);
        woods.DiscardNow();
        stage.Frames(150, BackgroundSounds.Tick);
        Assert.Empty(SoundStage.Heard("woods"));
    }

    /// <summary>
    /// The first player is in space above the woods. His partner, 1000 pixels aside on the ground, hears them where he stands.
    /// </summary>
    [Fact]
    public void AFlightToSpaceDoesntSilenceAPlaceForThePartnerOnTheGround()
    {
        using var stage = new SoundStage();
        stage.Make("woods", seconds: 5);
        Seat.Second.Hero = Core.ViewStage.Add(1000);
        World.SkyLift = 10000;
        BackgroundSounds.Add(stage.World.hero, "a test's woods", "woods", () => (-300, 1300));
        stage.Frames(150, BackgroundSounds.Tick);
        Assert.Equal(1, SoundStage.Heard("woods").SingleOrDefault()?.Volume ?? 0, 0.01f);
    }

    /// <summary>
    /// Both players share the picture, whose middle is far from them. The rain falls on both, and comes from neither side.
    /// </summary>
    [Fact]
    public void TwoPlayersSideBySideHearTheRainAroundThem()
    {
        using var party = new Party("--seed=5", "--peace", "--coop", "--rain");
        party.Seconds(15);
        foreach (float aside in (float[])[450, -450])
        {
            Seat.Second.Hero.X = party.World.hero.X + aside;
            party.Seconds(4);
            var rain = Tarnwel.Engine.Audio.Sounding.Where(s => s.Volume > 0.02f && s.Clip.Name.StartsWith("rain")).ToList();
            Assert.NotEmpty(rain);
            Assert.All(rain, source => Assert.InRange(source.Pan, -0.2f, 0.2f));
        }
    }

    /// <summary>Long clips are packed on the disk. A damaged part would be silent, or jump where the loop closes.</summary>
    [Theory]
    [InlineData("ui_click",    1, 0)]
    [InlineData("cave_breath", 1, 6)]
    [InlineData("wind",        2, 20)]
    public void MadeClipsAreReadWhole(string name, int channels, float loopSeconds)
    {
        var clip = Assets.Load<AudioClip>("Sounds/game/" + name);
        float[] samples = clip.Samples;
        Assert.Equal((ClipState.Loaded, channels, clip.Frames * channels), (clip.State, clip.Channels, samples.Length));
        if (loopSeconds == 0) return;
        Assert.Equal(loopSeconds, clip.Seconds);
        for (int c = 0; c < channels; c++)
        {
            float[] one = [.. samples.Where((_, i) => i % channels == c)];
            Assert.All(one.Chunk(clip.Rate), second => Assert.True(second.Max(Math.Abs) > 0.001f));
            float largestStep = one.Zip(one.Skip(1), (a, b) => Math.Abs(a - b)).Max();
            Assert.InRange(Math.Abs(one[0] - one[^1]), 0, largestStep);
        }
    }

    /// <summary>The shipped tables speak of sounds that exist, and each sound has its name.</summary>
    [Fact]
    public void TablesAndClipsKnowEachOther()
    {
        using var stage = new SoundStage();
        string[] made = [.. Assets.LoadAll<AudioClip>("Sounds/game").Select(c => c.Name.Split("__")[0]).Distinct().Order()];
        string[] named = [.. SoundTables.Read<SoundTables.CatalogFile>("catalog").events.Select(e => e.id).Order()];
        Assert.Equal(made, named);
        string[] told =
        [
            .. SoundTables.Read<SoundTables.ReachList>("reach").items.Select(i => i.id),
            .. SoundTables.Read<SoundTables.PulseList>("pulse").items.Select(i => i.id),
            .. SoundTables.Read<SoundTables.WalkList>("pitchwalk").items.Select(i => i.id),
            .. SoundTables.Read<SoundTables.TurnList>("turns").items,
        ];
        Assert.NotEmpty(told);
        Assert.Empty(told.Except(named));
    }

    /// <summary>A sound whose variations are one recording is as tiring as one without any.</summary>
    [Fact]
    public void NoTwoClipsAreTheSame()
    {
        var alike = Directory.GetFiles(Project.In("Made", "Sounds", "game"))
            .GroupBy(file => Convert.ToHexString(SHA256.HashData(File.ReadAllBytes(file))), Path.GetFileName)
            .Where(same => same.Count() > 1);
        Assert.Empty(alike.Select(same => string.Join(' ', same)));
    }

    /// <summary>A sound without a clip is silent, and nothing else would tell.</summary>
    [Fact]
    public void EverySoundThatTheCodeNamesHasAClip()
    {
        var made = Directory.GetFiles(Project.In("Made", "Sounds", "game")).Select(Path.GetFileNameWithoutExtension).ToHashSet();
        var named = Directory.GetFiles(Project.In("Assets", "Scripts"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => CALL().Matches(File.ReadAllText(file))).SelectMany(call => NAME().Matches(call.Value))
            .Select(name => name.Groups[1].Value).ToHashSet();
        Assert.True(named.Count > 300);
        var creatures = typeof(Enemy).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Enemy)) && !type.IsAbstract);
        named.UnionWith(creatures.Select(kind => ((Enemy)RuntimeHelpers.GetUninitializedObject(kind)).DeathSound));
        named.Remove("");
        Assert.Empty(named.Except(made));
    }

    [GeneratedRegex(@"\bSfx\.\w+\([^;{}()]*")]
    private static partial Regex CALL();

    [GeneratedRegex("\"(\\w+)\"")]
    private static partial Regex NAME();

    sealed class Roarer : Component;
}
