using Game.Tests.Hero;
using Game.Tests.Ui;
using Tarnwel;
using static Game.Tests.Space.Landing;

namespace Game.Tests.Space;

/// <summary>The first minute of a party.</summary>
public class IntroTests
{
    /// <summary>
    /// Pixels from the headquarters at which an invisible wall holds the pilot until he is in his walker. There is one on each
    /// side, and a mound shows where.
    /// </summary>
    const float WALL = 250;

    /// <summary>Input for a walk to the right at full speed.</summary>
    const sbyte RIGHT = 127;

    /// <summary>Opacity of what covers the screen when the intro begins.</summary>
    static float Veil => Scenes.Find("Intro")?.GetAll<Image>()[0].Color.A ?? 0;

    [Fact]
    public void ThePodFallsBurnsAndCrashesAndThePilotWalksToHisWalker()
    {
        using var drive = new Drive("--intro");
        var w = drive.Party.World;
        drive.For(0.2f);
        Assert.Equal((1, OrbitView.OrbitMask, true), (Veil, w.ViewCamera(0).Mask, Halt.InputBlocked));
        // The veil stays shut for a second and then lifts in four.
        Assert.Equal(5 - 0.2f, drive.Until(() => Veil == 0), 0.15f);
        Assert.NotEqual(OrbitView.OrbitMask, w.ViewCamera(0).Mask);

        drive.Until(() => Shown("shuttle_plasma") != null);
        drive.Until(() => Shown("shuttle_plasma") == null);
        Assert.True(ShuttleDrop.I.Falling && Shown("intro_mound_l") == null);
        drive.Until(() => !ShuttleDrop.I.Falling);
        // Halfway to the rocket, whose axis lies 20 pixels to the left of its tower's middle.
        float landed = Maths.Round((w.Hq.X + w.Launch.X - 20) / 2);
        Assert.Equal((landed, 0f, 0f, false), (ShuttleDrop.I.PodAt.X, World.CamLift, LightCore.SpaceK, Halt.InputBlocked));
        // The mounds' middles, 17 and 18 pixels behind their inner feet, which are two pixels inside the walls.
        Assert.Equal((w.Hq.X - WALL - 15, w.Hq.X + WALL + 16), (Shown("intro_mound_l").Object.Position.X,
            Shown("intro_mound_r").Object.Position.X));

        drive.Until(() => Shown("shuttle_astro") != null);
        // The base's gate stands open for him, since his walker waits in it.
        Assert.True(w.Hq.Receiving);
        drive.Until(() => !ShuttleDrop.Active, each: static () =>
            Assert.True(Shown("shuttle_astro") != null || Astronaut.I.Picture.Enabled, "the pilot is gone for a moment"));
        Assert.Equal((false, false), (w.Hq.Receiving, Respawn.HeroAway));
        Assert.Equal(w.Hq.X, ParkedWalker.I.X, 1f);
        int away = Maths.Side(landed - w.Hq.X);
        drive.For(8, away);
        Assert.Equal(w.Hq.X + away * WALL, Astronaut.I.X, 0.01f);

        Board(drive);
        Assert.False(w.IntroWall);
        // The mounds sink for ten seconds, from the moment when he climbs in, and their dust settles in 2.5.
        Assert.InRange(drive.Until(() => !IntroMounds.I.Lives()), 6, 12.6f);
    }

    /// <summary>
    /// Saved before he stands, he is in his walker afterwards; saved on foot, he is between the mounds again. The wreck beyond them
    /// stays where it lay.
    /// </summary>
    [Theory]
    [InlineData(2,  false)]
    [InlineData(10, false)]
    [InlineData(17, false)]
    [InlineData(21, true)]
    public void APartySavedOnTheWayDownGoesOn(float seconds, bool onFoot)
    {
        string file = "--save=" + Path.Combine(Folders.Persistent, "falling.json");
        float beyond;
        using (var first = new Drive("--intro", file))
        {
            beyond = first.Party.World.LayWreck(first.Party.World.Hq.X + WALL + 40, Robot.Role.Miner).X;
            first.For(seconds);
            Assert.True(first.Party.World.WriteSave());
        }
        using var drive = new Drive(file);
        var w = drive.Party.World;
        Assert.Contains(w.Wrecks, wreck => wreck.X == beyond);
        drive.For(6);
        Assert.Equal((onFoot, onFoot, onFoot), (Astronaut.Out, w.IntroWall, Shown("intro_mound_r") != null));
        Assert.Equal((false, 0f, Respawn.BODIES), (ShuttleDrop.Active, World.CamLift, w.SpareBodies));
        if (onFoot) Board(drive);
        float from = drive.Hero.X;
        drive.For(1, -1);
        Assert.InRange(from, w.Hq.X - WALL, w.Hq.X + WALL);
        Assert.True(drive.Hero.X < from - 20 && drive.Hero.Picture.Enabled);
    }

    [Theory]
    [InlineData(false, 3,  true)]
    [InlineData(true,  3,  false)]
    [InlineData(false, 15, false)]   // the pod has crashed by then
    public void OnlyADeveloperSkipsTheFall(bool release, float seconds, bool skipped)
    {
        using var desk = new MenuDesk("--intro");
        if (release) ReleaseMode.Toggle();
        desk.Party.Seconds(seconds);
        desk.Press(Key.Space);
        Assert.Equal(!skipped, ShuttleDrop.Active);
        if (!skipped) return;
        var w = desk.Party.World;
        Assert.Equal((0f, 0f, false, false), (Veil, World.CamLift, w.IntroWall, Halt.InputBlocked));
        Assert.Equal((w.Hq.X, false, false, false), (w.hero.X, Astronaut.Active, Respawn.HeroAway, IntroMounds.I.Lives()));
    }

    [Fact]
    public void WhoeverHasJoinedInThePodIsAtTheBaseWhenTheFallIsSkipped()
    {
        using var desk = new MenuDesk("--intro");
        desk.Party.Seconds(2);
        desk.Party.World.JoinSecond();
        desk.Party.Seconds(1);
        Assert.True(Respawn.SecondAway);
        desk.Press(Key.Space);
        float from = Seat.Second.Hero.X;
        GameInput.Second.Fed = new() { Axis = RIGHT };
        desk.Party.Seconds(2);
        Assert.True(Seat.Second.Hero.X > from + 50);
    }

    /// <param name="back">whether he has come down in the pod, too, and left the party for a moment</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFriendWhoComesInHisWalkerIsntHeldBetweenTheMounds(bool back)
    {
        using var drive = back ? new Drive("--intro", "--coop") : new Drive("--intro");
        var w = drive.Party.World;
        drive.Until(() => Astronaut.Out && !ShuttleDrop.Active);
        if (back) w.LeaveSecond();
        drive.For(1);
        w.JoinSecond(keyHalves: true);
        drive.For(3);
        GameInput.Second.Fed = new() { Axis = RIGHT };
        drive.For(8);
        Assert.True(Astronaut.Out && Seat.Second.Hero.X > w.Hq.X + WALL + 100, $"He is at {Seat.Second.Hero.X}.");
    }
}
