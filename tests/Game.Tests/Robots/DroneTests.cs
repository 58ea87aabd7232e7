using Game.Tests.Creatures;
using Tarnwel;
using St = Tarnwel.Drone.St;

namespace Game.Tests.Robots;

public class DroneTests
{
    /// <summary>More seconds than any errand of the drone takes.</summary>
    const float ERRAND = 60;

    sealed class Flyer : Dummy
    {
        public override bool Flies => true;
    }

    public static TheoryData<St> States => [.. Enum.GetValues<St>()];

    /// <summary>A base with no iron on the belt or in the factory.</summary>
    static Party Hungry(params string[] keys)
    {
        var party = new Party(["--seed=5", "--peace", .. keys]);
        party.Until(() => party.World.Factory.HasMaterial, ERRAND);
        party.World.Factory.Belt.Restore([]);
        party.World.Factory.loaded = false;
        return party;
    }

    /// <summary>
    /// Whether the drone has come to the gathering, at which robots watch the tree release its oxygen. It drifts there, up to 180
    /// pixels away.
    /// </summary>
    static bool HangsAtTheTree(Drone drone, TreeCore tree) => drone.InspectGather && Math.Abs(drone.X - tree.X) < 185;

    static OreShard AddChunk(World w, float fromBelt)
    {
        var chunk = new SceneObject("OreShard", w.Stage).Add<OreShard>();
        chunk.Init(new(w.Factory.Belt.X + fromBelt, 0), default);
        return chunk;
    }

    static int Iron(World w) =>
        OreShard.All.Count + (w.Drone.Carrying ? 1 : 0) + w.Factory.Belt.Count + (w.Factory.CaptureLoaded ? 1 : 0);

    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.3f)]
    public void AChunkComesToRestHoweverLongTheFramesAre(float step)
    {
        using var party = new Party("--seed=5", "--peace");
        party.Frames(5);
        var chunk = new SceneObject("OreShard", party.World.Stage).Add<OreShard>();
        chunk.Init(new(900, 20), new(60, 90));
        Time.ForcedDelta = step;
        party.Frames((int)(6 / step));
        Assert.True(chunk.HaulReady || chunk.Reserved || !chunk.Lives());
    }

    [Fact]
    public void WhatAMinerDigsEndsInTheFactory()
    {
        using var party = Hungry();
        var w = party.World;
        var ore = w.MakeOreNode(w.Factory.Belt.X - 400, variant: 0);
        var head = RobotParts.WorkerHead;
        w.SpawnUnit(side: 1, ore.X + 80, head, RobotParts.BodyFor(Robot.Role.Miner), head.Chassis[0]);
        ore.PlantBeacon();
        party.Until(ore.CanAccept, 5);
        ore.Charge(ore.Owed);
        Assert.True(w.Drone.OnPad && !w.Drone.IronToFetch(w));

        party.Until(() => w.Drone.Carrying, 2 * ERRAND);
        Assert.Equal(OreNode.Phase.Empty, ore.State);
        Assert.Equal("везёт железо на ленту", w.Drone.InspectDoing);
        party.Until(() => w.Factory.HasMaterial && w.Drone.OnPad, ERRAND);
        Assert.Equal(1, Iron(w));
    }

    /// <summary>The settings take a 0 where their sliders end higher.</summary>
    [Fact]
    public void ItBringsIronHoweverSlowTheSettingsMakeIt()
    {
        using var party = Hungry();
        var robots = GameConfig.I.robots;
        robots.droneSpeed = robots.droneSlow = robots.droneAccel = 0;
        AddChunk(party.World, -100);
        party.Until(() => party.World.Factory.HasMaterial, 5 * ERRAND);
    }

    [Fact]
    public void ItTakesWhatIsNearestToTheBeltAndOnlyWhenThereIsRoom()
    {
        using var party = Hungry();
        var w = party.World;
        w.Factory.loaded = true;
        w.Factory.Belt.Restore([true, true, true]);
        OreShard far = AddChunk(w, -500), near = AddChunk(w, 300);
        party.Seconds(5);
        Assert.True(w.Drone.OnPad && w.Drone.IronToFetch(w));
        w.Factory.Belt.TakeBack();
        party.Until(() => w.Factory.Belt.Count == 3 && w.Drone.OnPad, ERRAND);
        Assert.Equal((true, false), (far.Lives() && !far.Reserved, near.Lives()));
    }

    /// <summary>The factory takes ore while the drone comes down, and the belt moves on under it.</summary>
    [Fact]
    public void OreLandsOnThePlateUnderTheClaws()
    {
        using var party = Hungry();
        var (w, drone, belt) = (party.World, party.World.Drone, party.World.Factory.Belt);
        (w.Factory.loaded, bool[] plates) = (true, [false, true, true]);
        belt.Restore([.. plates]);
        AddChunk(w, -200);
        party.Until(() => drone.State == St.AimBelt, ERRAND);
        w.Factory.loaded = false;
        for (; drone.Carrying; party.Frames()) plates = [.. belt.Capture()];
        int filled = Enumerable.Range(0, plates.Length).Single(i => belt.Capture()[i] && !plates[i]);
        Assert.Equal(belt.DropAt(filled).X, drone.X, 3f);
    }

    /// <param name="others">Number of other chunks, which the drone fetches instead.</param>
    [Theory]
    [InlineData(St.ToNode, 0)]
    [InlineData(St.Grab, 0)]
    [InlineData(St.DownNode, 1)]
    public void ALoadThatVanishesYieldsNoIron(St when, int others)
    {
        using var party = Hungry();
        var w = party.World;
        var chunk = AddChunk(w, -200);
        if (others > 0) AddChunk(w, -400);
        party.Until(() => w.Drone.State == when, ERRAND);
        chunk.Object.Discard();
        party.Until(() => w.Drone.OnPad && OreShard.All.Count == 0 && w.Factory.HasMaterial == others > 0, ERRAND);
        Assert.Equal(others, Iron(w));
    }

    [Theory]
    [MemberData(nameof(States))]
    public void ASaveNeitherLosesNorDoublesItsLoad(St state)
    {
        string file = "--save=" + Path.Combine(Folders.Persistent, "drone.json");
        Vector2 was;
        using (var party = Hungry(file))
        {
            AddChunk(party.World, -300);
            party.Until(() => party.World.Drone.State == state, ERRAND);
            // Some way into the step. From its sleep the drone may set out in that time.
            if (state != St.Sleep) party.Frames(10);
            was = party.World.Drone.Pos;
            Assert.True(party.World.WriteSave());
        }
        using (var party = new Party("--seed=5", "--peace", file))
        {
            var w = party.World;
            Assert.InRange((w.Drone.Pos - was).Length(), 0, 3);
            party.Until(() => w.Factory.HasMaterial && w.Drone.OnPad, ERRAND);
            Assert.Equal(1, Iron(w));
        }
    }

    /// <summary>The belt has room as well, and there is no other iron for the turret.</summary>
    [Fact]
    public void AfterALoadItsIronStillGoesToTheTurretThatWasPaid()
    {
        string file = "--save=" + Path.Combine(Folders.Persistent, "drone.json");
        using (var party = Hungry(file))
        {
            var turret = party.World.Turrets[0];
            // Dug out, awake and paid, it only lacks iron.
            turret.Dig(99);
            turret.Unseal();
            turret.Charge(99);
            AddChunk(party.World, -300);
            party.Until(() => party.World.Drone.Carrying, ERRAND);
            Assert.True(party.World.WriteSave());
        }
        using var loaded = new Party("--seed=5", "--peace", file);
        loaded.Until(() => loaded.World.Turrets[0].State == Turret.Phase.Printing, ERRAND);
    }

    /// <param name="shy">Pixels from a flyer within which the drone takes fright; 0 for never.</param>
    /// <param name="away">Pixels from the drone to the flyer.</param>
    [Theory]
    [InlineData(96, 90, true)]
    [InlineData(96, 100, false)]
    [InlineData(0, 5, false)]
    public void AFlyerNearbyKeepsItFromItsLoad(float shy, float away, bool flees)
    {
        using var party = Hungry();
        var w = party.World;
        GameConfig.I.robots.droneShy = shy;
        float x = AddChunk(w, -300).X;
        party.Until(() => w.Drone.State == St.Grab, ERRAND);
        var flyer = new SceneObject("flyer", w.Stage).Add<Flyer>();
        flyer.Init(side: 1);
        flyer.X = w.Drone.X + away;
        w.Enemies.Add(flyer);
        // Grabbing takes half a second.
        party.Seconds(0.6f);
        Assert.Equal(!flees, w.Drone.Carrying);
        if (!flees) return;

        // It keeps 1.35 times the distance at which it takes fright: 130 pixels.
        party.Seconds(3);
        Assert.InRange((w.Drone.Pos - flyer.Pos).Length(), 120, 150);
        w.Enemies.Remove(flyer);
        party.Until(() => w.Drone.State == St.DownNode, ERRAND);
        Assert.InRange(w.Drone.X, x - 3, x + 3);
        party.Until(() => w.Drone.Carrying, ERRAND);
    }

    [Fact]
    public void AfterTheGatheringItFliesBackBeforeItGrabs()
    {
        using var party = Hungry();
        var w = party.World;
        var chunk = AddChunk(w, -900);
        float x = chunk.X;
        party.Until(() => w.Drone.State == St.Grab, ERRAND);
        w.Tree.BurstOxygen(toNoon: 1, unpaid: 0);
        party.Until(() => HangsAtTheTree(w.Drone, w.Tree), ERRAND);
        party.Until(() => w.Drone.Carrying, 5 * ERRAND);
        Assert.InRange(w.Drone.X, x - 2, x + 2);
    }

    [Fact]
    public void AfterTheGatheringItFliesHomeAsFastAsFromItsErrands()
    {
        using var party = new Party("--seed=5", "--peace");
        var w = party.World;
        party.Until(() => w.Factory.HasMaterial && w.Drone.OnPad, ERRAND);
        w.Tree.BurstOxygen(toNoon: 1, unpaid: 0);
        party.Until(() => HangsAtTheTree(w.Drone, w.Tree), ERRAND);
        party.Until(() => !w.Drone.InspectGather, ERRAND);
        float way = Math.Abs(w.Drone.X - w.Drone.Belt.PadAt().X);
        // An average of 50 pixels per second, with the landing.
        party.Until(() => w.Drone.OnPad, way / 50);
    }

    /// <summary>It cruises at 150 pixels, and stays lower on ways shorter than 700.</summary>
    /// <param name="x">Pixels from the start to the end; y is the end's height above the start.</param>
    /// <param name="level">Pixels in front of the end that are flown level, if the end lies above the cruising height.</param>
    /// <param name="peak">The greatest height of the flight.</param>
    [Theory]
    [InlineData(350, 0, 0, 75)]
    [InlineData(-1400, 60, 0, 150)]
    [InlineData(900, 260, 40, 260)]
    [InlineData(0, 90, 0, 90)]
    public void AnArcClimbsToItsPeakAndEndsAtRest(float x, float y, float level, float peak)
    {
        const float STEP = 1 / 60f, ACCEL = 100;
        var pilot = new ArcPilot { CruiseY = 150, ClimbRun = 240, DescentRun = 320, ArcFull = 700, RiseFlat = level };
        Vector2 pos = default, vel = default, to = new(x, y);
        float highest = 0;
        pilot.Begin(pos);
        for (float t = 0; t < 20; t += STEP)
        {
            vel = Maths.Toward(vel, pilot.Desired(pos, vel, to, cap: 200, ACCEL), ACCEL * STEP);
            pos += vel * STEP;
            highest = Math.Max(highest, pos.Y);
            if (Math.Abs(x - pos.X) < level / 2) Assert.InRange(pos.Y, y - 6, y + 6);
        }
        Assert.InRange(highest, peak - 6, peak + 6);
        Assert.InRange((to - pos).Length() + vel.Length(), 0, 1);
    }
}
