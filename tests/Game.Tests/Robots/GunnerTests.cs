using Game.Tests.Audio;
using Tarnwel;

namespace Game.Tests.Robots;

public class GunnerTests
{
    /// <param name="weapon">0 is a machine gun, 1 a rocket launcher, 2 a laser</param>
    static Robot Gunner(Yard yard, float x, int weapon) =>
        yard.World.SpawnUnit(side: 1, x, RobotParts.SoldierHead, RobotParts.WarBodies[weapon], RobotParts.WarChassis0);

    /// <param name="far">
    /// Pixels to the creature: near, and almost as far as the weapon reaches. A rocketeer has to step back from the near one.
    /// </param>
    [Theory]
    [InlineData(0, 60)]
    [InlineData(0, 100)]
    [InlineData(1, 40)]
    [InlineData(1, 200)]
    [InlineData(2, 30)]
    [InlineData(2, 300)]
    public void EveryWeaponBringsACreatureDownFromWhereverItCanAim(int weapon, float far)
    {
        using var yard = new Yard();
        GameConfig.I.robots.rocketAccuracy = 1;
        var gunner = Gunner(yard, 600, weapon);
        var foe = yard.World.Hatch(AlienParts.Gorilla.Make(), side: 1);
        foe.X = gunner.X + far;
        yard.Party.Frames();

        // The creature stands still, with all its pictures: a shot must meet what can be seen of it.
        (foe.Enabled, foe.Hp) = (false, 5);
        int frame = 0;
        while (foe.Lives() && foe.Hp > 0 && frame++ < 20 * 60) yard.Party.Frames();
        Assert.True(foe.Hp <= 0, $"{foe.Hp} left after {yard.World.ShotsFired} shots, {foe.X - gunner.X} away");
    }

    /// <summary>The ball lies in front of the beetle's own place. Its radius is 17 pixels.</summary>
    /// <param name="off">Most pixels from the ball's middle to the hit: a laser meets that, others the ball's near side.</param>
    [Theory]
    [InlineData(0, 80,  20)]
    [InlineData(1, 150, 20)]
    [InlineData(2, 150, 4)]
    public void ShotsMeetTheBallThatABeetlePushes(int weapon, float far, float off)
    {
        using var yard = new Yard();
        GameConfig.I.robots.rocketAccuracy = 1;
        var gunner = Gunner(yard, 600, weapon);
        var roller = (Roller)yard.World.Hatch(BeastParts.Roller.Make(), side: 1);
        roller.X = 900;
        yard.Party.Until(() => roller.BallR == 17, 10);
        gunner.X = roller.X - far;
        yard.Party.Until(() => roller.lastHitAt != null, 20);
        Assert.Equal(roller.AimPoint.X, roller.lastHitAt.Value.X, off);
    }

    [Fact]
    public void IdleGunnersShareOutTheSidesAndStandInRows()
    {
        using var yard = new Yard();
        var team = Enumerable.Range(0, 6).Select(i => Gunner(yard, 200 + 30 * i, i % 3)).ToArray();
        yard.Party.Seconds(20);
        foreach (int side in (int[])[-1, 1])
        {
            float[] row = [.. team.Where(robot => robot.Side == side).Select(robot => robot.X).Order()];
            Assert.Equal(3, row.Length);
            Assert.All(row.Skip(1).Zip(row), pair => Assert.InRange(pair.First - pair.Second, 3, 30));
        }
    }

    /// <summary>Puts up a large creature that stands still and does nothing.</summary>
    static Enemy Foe(Yard yard, float x)
    {
        var foe = yard.World.Hatch(AlienParts.Gorilla.Make(), side: 1);
        foe.X = x;
        yard.Party.Frames();
        foe.Enabled = false;
        return foe;
    }

    [Fact]
    public void AGunnerShootsAtABigCreatureBehindANearerLeech()
    {
        using var yard = new Yard();
        var gunner = Gunner(yard, 600, weapon: 2);
        var leech = yard.World.Hatch(BeastParts.Leech.Make(), side: 1);
        (leech.X, leech.Enabled) = (gunner.X + 100, false);
        var gorilla = Foe(yard, gunner.X + 200);
        yard.Party.Frames();
        Assert.Same(gorilla, gunner.InspectFoe);
    }

    /// <summary>A glider with a bladder is hardly quicker than the gunner, who shoots at nobody right above him.</summary>
    [Fact]
    public void AGliderDoesNotDriveARocketGunnerAcrossTheBase()
    {
        using var yard = new Yard();
        var gunner = Gunner(yard, yard.World.HomeX, weapon: 1);
        yard.World.hero.X = 3000;
        yard.Party.Seconds(5);
        float post = gunner.X;
        var glider = BeastParts.Glider.Make();
        glider.ForceParts("bladder");
        yard.World.Hatch(glider, side: 1);
        (glider.X, glider.Hp) = (post + 330, 300);
        yard.Party.Until(() => glider.Riding == gunner, 25);
        Assert.InRange(gunner.X, post - 250, post + 250);
    }

    /// <summary>Sand fleas dive and come up all the time; the gunner would run to them and back at each dive.</summary>
    [Fact]
    public void AGunnerThatHasSteppedBackWaitsThereForACreatureThatDives()
    {
        using var yard = new Yard();
        var gunner = Gunner(yard, 400, weapon: 1);
        yard.Party.Seconds(15);
        float post = gunner.X;
        var foe = Foe(yard, post + 25);
        foe.Hp = 5000;
        yard.Party.Until(() => gunner.X < post - 20 && !gunner.moving, 10);
        float back = gunner.X;
        // As if it had dived.
        yard.World.Enemies.Remove(foe);
        yard.Party.Seconds(1.5f);
        Assert.Equal(back, gunner.X, 5f);
        yard.Party.Until(() => Math.Abs(gunner.X - post) < 15, 10);
    }

    /// <summary>Creatures leap ahead of a running robot, so they would miss one that only seems to run.</summary>
    [Fact]
    public void AGunnerThatStopsOnItsWayToShootIsNoLongerRunning()
    {
        using var yard = new Yard();
        var gunner = Gunner(yard, 700, weapon: 0);
        yard.Party.Seconds(2);
        Assert.NotEqual(0, gunner.Vx);
        Foe(yard, gunner.X + gunner.Reach - 40).Hp = 5000;
        yard.Party.Seconds(1);
        Assert.Equal((0, true), (gunner.Vx, gunner.Engaged));
    }

    /// <summary>The gunner's place in the row lies far from where it stepped back the last time.</summary>
    [Fact]
    public void AGunnerThatOnceSteppedBackShootsAtTheNextCreatureFromItsPlace()
    {
        using var yard = new Yard();
        var gunner = Gunner(yard, 700, weapon: 1);
        var near = Foe(yard, gunner.X + 40);
        yard.Party.Seconds(0.3f);
        near.Object.Discard();
        // It walks back to its place in the row, at the base.
        yard.Party.Seconds(25);
        Assert.InRange(gunner.X, 0, 300);

        int shots = yard.World.ShotsFired;
        Foe(yard, gunner.X + (gunner.Reach - 30) * gunner.Side);
        yard.Party.Until(() => yard.World.ShotsFired > shots, 4);
    }

    /// <summary>Otherwise the gunner would step back until its gun can't reach that far, walk to its place, and so on.</summary>
    [Fact]
    public void AGunnerKeepsItsPlaceUnderACreatureThatFliesTooHighForItsGun()
    {
        using var yard = new Yard();
        var gunner = Gunner(yard, 200, weapon: 0);
        // Until it stands in its place.
        yard.Party.Seconds(25);
        float place = gunner.X, astray = 0;
        var flyer = yard.World.Hatch(BeastParts.Glider.Make(), side: 1);
        flyer.Enabled = false;
        flyer.Object.Position = new(place + 60 * gunner.Side, 96);
        for (int i = 0; i < 10 * 60; i++)
        {
            yard.Party.Frames();
            astray = Math.Max(astray, Math.Abs(gunner.X - place));
        }
        Assert.True(gunner.Engaged);
        Assert.InRange(astray, 0, 3);
    }

    /// <summary>In a short frame a hovering gunner, or one on ice, hardly moves at first; it can go on all the same.</summary>
    [Theory]
    [InlineData("hover", 2500, 144)]
    [InlineData("legs", 5500, 360)]
    public void AGunnerStepsBackFromACreatureAboveItsBarrelAtAnyFrameRate(string gait, float x, int framesPerSecond)
    {
        using var yard = new Yard();
        GameConfig.I.gait.slick = 50;
        var flyer = yard.World.Hatch(BeastParts.Glider.Make(), side: 1);
        flyer.Enabled = false;
        flyer.Object.Position = new(x + 20, 50 - flyer.AimHeight);
        Time.ForcedDelta = 1f / framesPerSecond;
        var chassis = RobotParts.WarChassis.Find(part => part.Gait == gait);
        var gunner = yard.World.SpawnUnit(side: 1, x, RobotParts.SoldierHead, RobotParts.WarBodies[0], chassis);
        // Until takes a second for sixty frames, whatever their length: this is 0.7 seconds of play.
        yard.Party.Until(() => gunner.X < x - 1, 0.7f * framesPerSecond / 60);
    }

    /// <summary>Whoever braked in time for the end of each step back would never get away from a creature that follows him.</summary>
    /// <param name="least">Pixels below which no rocket is fired: the usual ones, and more than a rocket gunner's reach.</param>
    [Theory]
    [InlineData("hover", 0, 100)]
    [InlineData("wheels", 50, 100)]
    [InlineData("legs", 0, 300)]
    public void ARocketGunnerGainsRoomToShootAtACreatureThatWalksAfterHim(string gait, float slick, float least)
    {
        using var yard = new Yard();
        (GameConfig.I.gait.slick, GameConfig.I.robots.rocketMinRange) = (slick, least);
        var chassis = RobotParts.WarChassis.Find(part => part.Gait == gait);
        var gunner = yard.World.SpawnUnit(side: 1, 1500, RobotParts.SoldierHead, RobotParts.WarBodies[1], chassis);
        var foe = Foe(yard, gunner.X + 60);
        yard.Party.Until(() =>
        {
            foe.X -= 25 / 60f;
            return yard.World.ShotsFired > 0;
        }, 10);
    }

    [Fact]
    public void AGunnerThatCannotStepBackAnyFartherShootsAsSoonAsThereIsRoom()
    {
        using var yard = new Yard();
        Blockade.Create(yard.World.Stage, side: 1, 600);
        var gunner = Gunner(yard, Blockade.HoldUnit(600), weapon: 1);
        var foe = Foe(yard, gunner.X - 50);
        yard.Party.Seconds(2);
        Assert.Equal(0, yard.World.ShotsFired);
        foe.X = gunner.X - gunner.Reach + 30;
        yard.Party.Until(() => yard.World.ShotsFired > 0, 4);
    }

    /// <summary>At the lowest speeds of the settings: shots then fly for longer than usual ones last.</summary>
    [Fact]
    public void TheSlowestShotsArriveToo()
    {
        using var yard = new Yard();
        var (w, foe, hit) = (yard.World, Foe(yard, 900), false);
        foe.Hp = 5000;
        GameConfig.I.robots.bulletSpeed = 75;
        w.FireBulletAt(new(600, 20), new(800, 20), () => hit = true);
        var bolt = new SceneObject("bolt", w.Stage).Add<TurretBolt>();
        bolt.Init(foe.AimPoint - new Vector2(370, 0), foe, dmg: 34, boltSpeed: 100, aimDx: 0);
        yard.Party.Until(() => hit && foe.Hp < 5000, 5);
    }

    /// <summary>A frame of a quarter of a second has room for several bullets of a burst.</summary>
    [Fact]
    public void AMachineGunDoesAsMuchHarmInLongFrames()
    {
        float usual = Harm(framesPerSecond: 60);
        Assert.Equal(usual, Harm(framesPerSecond: 4), 0.15f * usual);

        static float Harm(int framesPerSecond)
        {
            using var yard = new Yard();
            var gunner = Gunner(yard, 600, weapon: 0);
            var foe = Foe(yard, gunner.X + 100);
            foe.Hp = 5000;
            Time.ForcedDelta = 1f / framesPerSecond;
            yard.Party.Frames(30 * framesPerSecond);
            return 5000 - foe.Hp;
        }
    }

    /// <summary>At ten frames a second it has got past the muzzle by the end of the first one.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void ABulletMeetsWhoeverLeapsTowardsItAtAnyFrameRate(int framesPerSecond)
    {
        using var yard = new Yard();
        var foe = Foe(yard, 900);
        foe.Hp = 5000;
        yard.World.FireBullet(foe.AimPoint - new Vector2(40, 0), foe, damage: 1);
        Time.ForcedDelta = 1f / framesPerSecond;
        for (int left = framesPerSecond / 10; left > 0; left--)
        {
            foe.X -= 1000f / framesPerSecond;
            yard.Party.Frames();
        }
        Assert.Equal(4999, foe.Hp);
    }

    /// <summary>Each frame of a pause draws the same trails.</summary>
    [Fact]
    public void ShotsInTheAirKeepTheirTrailsInAPause()
    {
        using var yard = new Yard();
        var (w, foe) = (yard.World, yard.World.Hatch(BeastParts.Glider.Make(), side: 1));
        float x = w.hero.X;
        foe.Object.Position = new(x + 200, 50);
        foe.Enabled = false;
        w.FireBulletAt(new(x - 150, 20), new(x + 200, 20));
        var bolt = new SceneObject("bolt", w.Stage).Add<TurretBolt>();
        bolt.Init(new(x - 100, 90), foe, dmg: 1, boltSpeed: 300, aimDx: 0);
        yard.Party.Seconds(0.3f);
        Halt.Paused = true;
        yard.Party.Frames(3);
        var before = Trails();
        yard.Party.Frames(30);
        Assert.NotEmpty(before);
        Assert.Equal(before, Trails());
    }

    [Theory]
    [InlineData(20)]
    [InlineData(240)]
    public void AShotsTrailIsAsLongAsAtSixtyFramesPerSecond(int fps)
    {
        // A usual bullet's trail has a place every 8.5 pixels; it may be one longer or shorter.
        Assert.Equal(Length(60), Length(fps), 12f);

        static float Length(int fps)
        {
            using var yard = new Yard();
            float x = yard.World.hero.X;
            yard.World.FireBulletAt(new(x - 150, 20), new(x + 200, 20));
            Time.ForcedDelta = 1f / fps;
            yard.Party.Frames(fps / 4);
            var trail = Trails();
            return trail[^1].X - trail[0].X;
        }
    }

    /// <summary>The middles of all pieces of the trails that are drawn now, from left to right.</summary>
    static Vector2[] Trails() =>
    [
        .. Scenes.All<SpriteRenderer>()
            .Where(r => r.Object.Name == "prim" && r.Object.ActiveInTree && Math.Abs(r.Order - Entity.ORDER_SHOT) <= 2)
            .Select(r => r.Bounds.Center).OrderBy(at => at.X).ThenBy(at => at.Y),
    ];

    /// <summary>Otherwise the gunner's last shots would come out of the air where it stood before.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGunnerThatWasCarriedOffOrThrownEndsItsBurst(bool thrown)
    {
        using var yard = new Yard();
        var gunner = Gunner(yard, 600, weapon: 0);
        var foe = Foe(yard, gunner.X + 100);
        foe.Hp = 5000;
        yard.Party.Until(() => yard.World.ShotsFired > 0, 10);
        foe.Object.Discard();
        if (thrown)
        {
            gunner.Knock(80);
            yard.Party.Seconds(0.4f);
        }
        else
        {
            gunner.Grabbed = true;
            gunner.X += 200;
            yard.Party.Seconds(1);
            gunner.Grabbed = false;
        }
        for (int i = 0; i < 60; i++)
        {
            yard.Party.Frames();
            Assert.DoesNotContain(Scenes.All<Bullet>(), bullet => bullet.Object.ActiveInTree);
        }
    }

    [Theory]
    [InlineData("broken")]
    [InlineData("carried off")]
    [InlineData("called to the tree")]
    [InlineData("without an aim")]
    public void AMachineGunFallsSilentWithItsGunner(string fate)
    {
        using var yard = new Yard();
        var gunner = Gunner(yard, yard.World.hero.X, weapon: 0);
        var foe = Foe(yard, gunner.X + 100);
        foe.Hp = 1000;
        bool Rattles() => SoundStage.Heard("gun_mg").Length > 0;
        yard.Party.Until(Rattles, 5);
        if (fate == "broken") gunner.Damage(Robot.HpMax);
        else if (fate == "carried off") gunner.Grabbed = true;
        // He sets off at once: he must hurry to see the oxygen's release.
        else if (fate == "called to the tree")
            yard.Tree.BurstOxygen(toNoon: gunner.GatherDash(Math.Abs(gunner.X - yard.Tree.X)) + 1, unpaid: 0);
        else foe.Object.Position += new Vector2(0, 200);
        // A gunner who has only lost his aim still fires the rest of a short burst.
        yard.Party.Until(() => !Rattles(), fate == "without an aim" ? 0.6f : 0.2f);
    }
}
