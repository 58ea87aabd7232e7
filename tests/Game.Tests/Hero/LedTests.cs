using Tarnwel;

namespace Game.Tests.Hero;

/// <summary>The walker goes where others lead it, whatever its player presses.</summary>
public sealed class LedTests : IDisposable
{
    readonly Drive drive = new();
    Protagonist Hero => drive.Hero;

    public void Dispose() => drive.Dispose();

    Hq PlaceGate(float x) => Add(new SceneObject("gate", drive.Party.World.Object).Add<Hq>(), x);

    /// <summary>Places a gate that only the test opens.</summary>
    static Hq Add(Hq gate, float x)
    {
        (gate.X, gate.Enabled) = (x, false);
        return gate;
    }

    /// <param name="way">Pixels from the walker to its place, negative to the left.</param>
    /// <param name="scene">Whether a scene leads the walker, which then faces left at the end. Otherwise it is held.</param>
    [Theory]
    [InlineData(300, false)]
    [InlineData(-20, false)]
    [InlineData(300, true)]
    [InlineData(-20, true)]
    public void ItWalksToItsPlaceAndStandsThere(float way, bool scene)
    {
        float to = Hero.X + way, past = 0;
        if (scene) Hero.BeginCutscene(to, faceAt: -1);
        else
        {
            Hero.Hold(true);
            Hero.AutoTo = to;
        }
        drive.For(9, axis: -1, boost: !scene, each: () => past = Math.Max(past, (Hero.X - to) * MathF.Sign(way)));
        Assert.InRange(past, scene ? 0 : -1, 1);
        Assert.Equal(to, Hero.X, 1f);
        Assert.Equal(0, Hero.Vx, 1f);
        Assert.Equal(0, Hero.Pos.Y, 0.01f);
        Assert.Equal(scene, Hero.CutsceneArrived);
        Assert.Equal(scene ? -1 : MathF.Sign(way), Hero.Facing);

        Hero.EndCutscene();
        Hero.Hold(false);
        drive.For(1, axis: -1);
        Assert.True(Hero.X < to - 50);
    }

    /// <summary>The empty walker of a pilot who sits in the titan stands like this.</summary>
    [Fact]
    public void NoBlowSendsAwayAWalkerThatGoesByItself()
    {
        float from = Hero.X;
        Hero.Hold(true);
        Hero.AutoTo = from;
        Hero.Knock(200);
        drive.For(1);
        Assert.Equal(from, Hero.X, 1f);
    }

    /// <summary>Each computer of a network game throws them up to a height of its own, if at all.</summary>
    [Fact]
    public void ATwisterThrowsWalkersAndRobotsUpForThePictureOnly()
    {
        var robot = drive.Party.World.SpawnFor(Robot.Role.Miner, side: 1, Hero.X);
        drive.For(2);
        var before = (Hero.Pos, Hero.Body?.Y, robot.Pos.Y);
        Hero.TwisterHop.Touch();
        robot.TwisterHop.Touch();
        drive.For(0.3f);
        Assert.Equal(before, (Hero.Pos, Hero.Body?.Y, robot.Pos.Y));
        Assert.True(Shown(Hero) > 3 && Shown(robot) > 3);
        Assert.Equal(before, (Hero.Pos, Hero.Body?.Y, robot.Pos.Y));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(12)]
    public void ALaserEndsAtItsTargetHoweverHighATwisterThrowsItsOwner(float up)
    {
        var target = new Vector2(Hero.X + 60, 40);
        drive.Party.Until(() =>
        {
            using (Painter.Raise(up)) drive.Party.World.FireLaserAt(new(Hero.X, 20), target, order: 0);
            return Scenes.All<SpriteRenderer>().Any(shape =>
                shape.IsOn() && shape.Object.Name == "prim" && Vector2.Distance(shape.Object.Position, target) < 0.01f);
        }, 1);
    }

    /// <summary>Returns the height at which the cameras see a thing.</summary>
    static float Shown(Entity thing) => Shown(thing.Object);

    static float Shown(SceneObject thing)
    {
        GroundJolt.RaiseAll();
        float height = thing.Position.Y;
        GroundJolt.LowerAll();
        return height;
    }

    /// <summary>The mast, the lights and the flame of the boost are painted anew in each frame.</summary>
    [Fact]
    public void WhatIsPaintedOnAWalkerHopsWithIt()
    {
        GroundJolt.Hit(Hero.X, height: 28, reach: 480, push: 0, heroPush: 0, dir: 0);
        drive.For(0.1f);
        using (GroundJolt.ShowRaised(Hero.Object, up: 0)) Assert.Equal(-Shown(Hero), Painter.Unraised(default).Y);
        Assert.True(Shown(Hero) > 10);
    }

    /// <summary>An empty walker is shown by another picture (ParkedWalker), on which its backpack rides.</summary>
    [Fact]
    public void AnEmptyWalkerHopsTogetherWithItsBackpack()
    {
        AstroEscape.ExitWalker(drive.Party.World);
        drive.Until(() => Astronaut.Out);
        // The pilot is down already, but the ladder takes over two seconds to go in.
        drive.For(7);
        float above = Hero.pack.Corner.Y;
        Action twister = () => Hero.TwisterHop.Touch();
        Action impact = () => GroundJolt.Hit(Hero.X, height: 28, reach: 480, push: 0, heroPush: 0, dir: 0);
        foreach (var hop in new[] { twister, impact })
        {
            hop();
            drive.For(0.2f);
            float height = Shown(ParkedWalker.I.Object);
            Assert.True(height > 3);
            Assert.Equal(above, Shown(Hero.pack.Transform) - height, 0.01f);
            drive.For(2);
        }
    }

    [Fact]
    public void ATwisterChangesNeitherAKnockNorTheFlightOfAWreck()
    {
        var still = Struck(inTheAir: false);
        Assert.True(still.Pushed > 20);
        Assert.Equal(still, Struck(inTheAir: true));
    }

    /// <summary>Returns how fast a heavy blow pushes the walker, and how many frames it falls once it is broken.</summary>
    (float Pushed, int Frames) Struck(bool inTheAir)
    {
        void Stand()
        {
            (Hero.X, Hero.Vx) = (drive.Party.World.HomeX + 700, 0);
            drive.For(2);
            if (inTheAir) Hero.TwisterHop.Touch();
            drive.For(0.25f);
            Assert.Equal(inTheAir, Shown(Hero) > 3);
        }

        Hero.Restore();
        Stand();
        GroundJolt.Hit(Hero.X - 20, height: 0, reach: 200, push: 0, heroPush: 100, dir: 0);
        float pushed = 0;
        drive.For(0.2f, each: () => pushed = Math.Max(pushed, Hero.Vx));

        Stand();
        // Without energy the next hit breaks it.
        Hero.Energy = 0;
        Hero.HitByEnemy(grams: 1);
        int frames = 0;
        for (; Hero.Status == Protagonist.Life.Falling; frames++) drive.For(1 / 60f);
        return (pushed, frames);
    }

    /// <summary>Whoever goes home can be called back until the gate has taken him.</summary>
    [Fact]
    public void TheWayHomeEndsInTheGate()
    {
        var gate = PlaceGate(Hero.X + 100);
        Hero.GoHome(gate);
        for (int i = 0; i < 300 && !gate.Receiving; i++) drive.For(1 / 60f);
        Assert.Equal((true, true), (gate.Receiving, Hero.Homing));
        Assert.True(Hero.StopHome());
        Assert.Equal((false, false), (gate.Receiving, Hero.Held));

        Hero.GoHome(gate);
        gate.gate = 1;
        drive.For(0.2f);
        Assert.False(Hero.StopHome());
        Assert.True(Hero.Homing);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void ItStepsOutOfTheBaseWhenTheGateIsOpen(int face)
    {
        var gate = PlaceGate(Hero.X);
        float from = Hero.X;
        Hero.LeaveBase(gate, face);
        drive.For(2, face);
        Assert.Equal((true, true, from), (Hero.LeavingBase, gate.Receiving, Hero.X));
        var headlight = Hero.Object.GetAll<Light2D>().First(light => light.Object.Name == "hero_beam");
        Assert.Equal(LightCore.BeamAngle(face), headlight.Object.LocalAngle, 0.1f);
        // It steps in place first, and ends a pixel ahead.
        gate.gate = 1;
        drive.For(2);
        Assert.Equal((false, false, from + face), (Hero.LeavingBase, gate.Receiving, Hero.X));
        drive.For(1, face);
        Assert.True((Hero.X - from) * face > 50);
    }

    /// <summary>A broken walker mustn't first step out of the base as if whole.</summary>
    [Fact]
    public void AWalkerThatIsBrokenInTheGateFallsApartThere()
    {
        var gate = PlaceGate(Hero.X);
        Hero.LeaveBase(gate, face: 1);
        drive.For(0.5f);
        Hero.Energy = 0;
        Hero.HitByEnemy(grams: 1);
        Assert.Equal((false, false), (Hero.LeavingBase, gate.Receiving));
        drive.Until(() => Hero.Status == Protagonist.Life.Crawling);
    }

    [Fact]
    public void AnEmptyWalkerStandsUntilItsPilotIsBack()
    {
        float from = Hero.X;
        Hero.Vacate();
        drive.For(1, axis: 1);
        Assert.Equal((from, false, false), (Hero.X, Hero.Machine, Hero.BeamLit));
        Assert.False(Hero.Picture.Enabled);
        Hero.Board(from + 10, face: -1);
        Assert.Equal((from + 10, true, true, -1), (Hero.X, Hero.Machine, Hero.BeamLit, Hero.Facing));
        Assert.True(Hero.Picture.Enabled);
    }
}
