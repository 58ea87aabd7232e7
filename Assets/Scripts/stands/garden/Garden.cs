namespace Tarnwel;

/// <summary>The test stand for the tree and those who tend it.</summary>
public sealed partial class Garden : TestStand
{
    /// <summary>Pixels from the middle of the stand to each of its ends.</summary>
    public const float HALF = 630;

    /// <summary>Pixels beyond the ends within which something still counts as on the stand.</summary>
    const float MARGIN = 60;

    /// <summary>How many times faster the meadow can grow.</summary>
    public const float FAST = 20;

    /// <summary>The daylight of a run that shows the night.</summary>
    const float DARK = 0.1f;

    /// <summary>Whether robots are kept where they stand. Work that they would have to drive to isn't done.</summary>
    [Lasting(Because.TOOL)] public static bool Still;

    /// <summary>Place in the world at the middle of the view.</summary>
    float pan;

    public TreeCore Tree { get => field.Alive(); internal set; }

    /// <summary>The stand's own meadow, drawn in place of the world's.</summary>
    public Meadow Meadow { get; } = Meadow.ForStand();
    public bool MeadowPaused { get; private set; }
    public bool MeadowFast { get; private set; }

    /// <summary>Whether x is on the stand. Nothing asks for it so far.</summary>
    public static bool Inside(float x) => Math.Abs(x) <= HALF + MARGIN;

    protected override void SetUp()
    {
        if (w.NightDemo) (w.IsNight, w.Daylight) = (true, DARK);
        pan = 0;
        w.PlaceCamera(pan, World.StandZoom);
    }

    protected override void PackUp()
    {
        Meadow.StandSet(width: 0);
        (GroundDecor.ShowLawn, GroundDecor.ShowAccents, GroundDecor.StandSalt) = (true, true, 0);
    }

    /// <summary>Takes everything off the stand but its meadow.</summary>
    public void Clear()
    {
        if (!IsOpen) return;
        w.WipeStage();
    }

    public override void Tick(float dt)
    {
        w.UpdateTime(dt);
        if (!MeadowPaused) Meadow.StandTick(w, dt, MeadowFast ? FAST : 1);
        pan = w.LookAlong(pan, HALF, dt);

        // Sends a thief when the tree has called for one. It has nothing to do with the raids at night.
        w.Raid();
    }
}
