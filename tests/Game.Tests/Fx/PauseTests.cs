using Game.Tests.Drawn;
using Tarnwel;

namespace Game.Tests.Fx;

public class PauseTests
{
    /// <summary>
    /// Particles don't age in a pause. Something that throws new ones in every frame of a pause would push out all others, and
    /// its own would fill the picture when the game goes on.
    /// </summary>
    [Theory]
    [InlineData("--outpost=buildleft")]               // Builders weld.
    [InlineData("--biome=desert --night --peace")]    // The caravan's camels fade in.
    public void NothingIsThrownUpInAPause(string keys)
    {
        using var party = new Party(["--seed=5", .. keys.Split(' ')]);
        for (int i = 0; i < 20; i++)
        {
            party.Seconds(1);
            Pause(party);
        }
    }

    [Fact]
    public void AFlareThrowsNoSparksInAPause()
    {
        using var party = new Party("--seed=5");
        SosFlare.Launch(new(0, 20), seat: 0, order: 0);
        party.Frames(10);
        Pause(party);
    }

    [Fact]
    public void TheRocketsWeldersThrowNoSparksInAPause()
    {
        static int Painted() =>
            Scenes.Find("rocket_assembly_arms").Get<SpriteRenderer>().Sprite.Texture.Pixels.ToArray().Count(static p => p.A > 0);

        using var party = new Party("--seed=5", "--board", "--peace");
        party.Seconds(1);
        party.World.RocketBuild.Preview();
        party.Seconds(16);
        int before = Painted();
        Halt.Paused = true;
        party.Seconds(5);
        Halt.Paused = false;
        party.Frames(10);
        Assert.InRange(Painted(), 0, before + 40);
    }

    /// <summary>Hits do no damage in a pause, but they would still be heard and seen in every frame of it.</summary>
    [Fact]
    public void ALaserStrikesNothingInAPause()
    {
        using var party = new Party("--seed=5");
        bool Strikes() => party.World.FireLaserAt(default, new(100, 0), order: 0);
        party.Until(Strikes, 1);
        Halt.Paused = true;
        party.Frames();
        Assert.False(Strikes());
    }

    /// <summary>Cameras stand still in a pause, so the black would lift from empty space, and the view jump afterwards.</summary>
    [Fact]
    public void TheBlackAfterADeathLiftsOnlyWhenTheViewHasMovedToThePlatform()
    {
        static float Black() => Respawn.I.Object.GetAll<Image>().Max(static image => image.Color.A);
        using var party = new Party("--seed=5");
        Respawn.Begin(party.World, seat: 0, direct: false);
        party.Frames(30);
        Halt.Paused = true;
        party.Seconds(5);
        Assert.Equal(1, Black());
        Halt.Paused = false;
        party.Until(static () => Camera.Main.Object.Position.Y > World.SCREEN_H, 0.2f);
        Assert.Equal(1, Black());
        party.Until(static () => Black() <= 0, 2);
    }

    /// <summary>The painter's shapes last for a frame, so whoever rests in a pause must still paint what he shows.</summary>
    [Theory]
    [InlineData("ascent")]
    [InlineData("plasma")]
    [InlineData("chaser")]
    [InlineData("cryo")]
    public void WhatIsPaintedStaysInAPause(string scene)
    {
        using var party = At(scene);
        int before = Shapes;
        Halt.Paused = true;
        party.Frames(3);
        Assert.InRange(Shapes, 0.95f * before, before + 100);
    }

    /// <summary>Whatever takes its shape by chance must not take a new one in each frame of the pause.</summary>
    [Theory]
    [InlineData("titan burns")]
    [InlineData("titan cannon")]
    [InlineData("iron heap")]
    [InlineData("warlord falls")]
    [InlineData("rift bolt")]
    public void WhatIsPaintedStandsStillInAPause(string scene)
    {
        using var party = At(scene);
        for (int i = 0; i < 20; i++)
        {
            party.Frames(5);
            Halt.Paused = true;
            party.Frames(3);
            string before = Painted();
            party.Frames(2);
            Assert.Equal(before, Painted());
            Halt.Paused = false;
        }
    }

    /// <summary>Blows a storm's sand over one picture.</summary>
    sealed class Sandblast : Component
    {
        readonly WindGrit grit = new();
        readonly WindGrit.Layer body = new(Tex.Frames("hero_walker_walk")[0], new(0, 20), Flip: false);

        protected override void OnFrame() => grit.Tick(Time.Delta, body, k: 1, wind: 1, order: 0);
    }

    [Fact]
    public void SandThatBlowsOverAMachineStaysInAPause()
    {
        using var party = new Party("--seed=5", "--peace");
        party.Seconds(1);
        int clean = Shapes;
        new SceneObject("sandblast", party.World.Object).Add<Sandblast>();
        party.Seconds(1);
        int before = Shapes;
        Assert.True(before > clean + 50);
        Halt.Paused = true;
        party.Frames(3);
        Assert.InRange(Shapes, before - 5, before + 5);
    }

    [Fact]
    public void NoFlashCoversAPausedView()
    {
        static bool Dazzled() => Prims.Any(static prim => prim.SortingLayer == HeatHaze.FRONT && prim.Color.A > 0.5f);
        using var party = new Party("--seed=5", "--peace", "--titandie");
        party.Until(Dazzled, 30);
        Halt.Paused = true;
        party.Frames(2);
        Assert.False(Dazzled());
    }

    /// <summary>Plays up to a moment that SceneTable lists.</summary>
    static Party At(string scene)
    {
        var row = SceneTable.ALL.Single(row => row.Name == scene);
        var party = new Party(["--seed=5", .. row.Keys.Split(' ', StringSplitOptions.RemoveEmptyEntries)]);
        party.Seconds(1);
        row.Begin?.Invoke(party.World);
        if (row.Until != null) party.Until(() => row.Until(party.World), 60);
        party.Frames(row.Ticks);
        return party;
    }

    static IEnumerable<SpriteRenderer> Prims => Scenes.All<SpriteRenderer>().Where(static r => r.Object.Name == "prim");

    /// <summary>The painter's shapes in the last frame.</summary>
    static string Painted() =>
        string.Join('\n', Prims.Select(static prim => $"{prim.Object.Position} {prim.Object.Scale} {prim.Color} {prim.Order}"));

    /// <summary>Pauses the game for a while, and fails if much more is to be seen after that than before.</summary>
    static void Pause(Party party)
    {
        int before = Shapes;
        Halt.Paused = true;
        party.Seconds(5);
        Halt.Paused = false;
        party.Frames(4);
        Assert.InRange(Shapes, 0, before + 100);
    }

    /// <summary>Number of particles and other shapes in the last frame, in view or not.</summary>
    static int Shapes => Painter.I.Drawn + Painter.I.Culled;
}
