namespace Tarnwel;

/// <summary>The firing range: a test stand where robots fight creatures, which come from the right.</summary>
public sealed partial class Polygon : TestStand
{
    /// <summary>X between which creatures walk to and fro.</summary>
    public const float PatrolMin = -60, PatrolMax = 390;

    /// <summary>X at which the hero appears, and robots up to UNIT_SPREAD pixels to either side.</summary>
    const float UNIT_X = -210, UNIT_SPREAD = 24;

    /// <summary>X of the wall, and of a turret far behind it.</summary>
    const float WALL_X = 60, TURRET_X = -140;

    /// <summary>Pixels behind the wall, which is to its left, at which gunners stand.</summary>
    const float BEHIND_WALL = 27;

    /// <summary>Pixels per second by which the keys move the view.</summary>
    const float PAN_SPEED = 450;

    readonly HandCam hand = new();

    /// <summary>The party's biome, which comes back when the stand closes: the stand can be dressed as another.</summary>
    int homeBiome;

    protected override void SetUp()
    {
        homeBiome = World.Biome;
        hand.Reset(0);
        w.PlaceCamera(0, World.StandZoom);
    }

    protected override void PackUp()
    {
        StopTests();
        w.ShowBiome(homeBiome);
        (wall, turret) = (null, null);
    }

    /// <summary>Takes over the wall and the turret of a loaded stand, and gives everybody the present orders.</summary>
    public override void Resumed()
    {
        (wall, turret) = (roster.Walls.FirstOrDefault(), roster.Turrets.FirstOrDefault());
        turret?.Rooted = true;
        SetOrder(Order);
        SetMode(Mode);
    }

    public override void Tick(float dt)
    {
        MoveView(dt);
        roster.Enemies.RemoveAll(static foe => !foe.Lives());
        test?.Invoke(dt);
    }

    void MoveView(float dt)
    {
        if (HeroHere)
        {
            w.FollowHero(dt);

            // When the hero leaves the stand, the keys move the view on from here.
            hand.Reset(w.CameraX);
            return;
        }
        float frame = Math.Min(Time.RealDelta, HandCam.LONGEST_FRAME);
        hand.Nudge(GameInput.Axis(withMouse: false) * PAN_SPEED * frame);
        if (!Cheats.Inspect) hand.Step(w.ViewCamera(0), frame);
        hand.Keep(World.SpanHalf);
        w.PlaceCamera(hand.X, World.StandZoom);
    }
}
