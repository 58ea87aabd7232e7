namespace Tarnwel;

/// <summary>The spiral that a turret's printer lacks. It glints in its laboratory until the drone fetches it.</summary>
[NotSaved("деталь турели: взята ли она, пишет лаборатория (TurretLabSave.partGone)")]
public sealed class TurretPart : Entity, IHaul
{
    /// <summary>Half the part's width, and its height, in pixels.</summary>
    public const float HALF = 9, PART_H = 16;

    /// <summary>Number of sparks that rise from the part at a time.</summary>
    const int SPARKS = 6;

    /// <summary>How many of the props' sorting bands, from the rear, are open to a part. Other kinds use more or fewer.</summary>
    const int PROP_SLOTS = 60;

    /// <summary>Pixels that a spark rises.</summary>
    const float SPARK_RISE = 36;

    /// <summary>Share of the time in which a spark rises; for the remainder there is none.</summary>
    const float SPARK_SHARE = 0.7f;

    /// <summary>The usual <see cref="Seat"/>, which only a test stand moves.</summary>
    public static readonly Vector2 SEAT_DEF = new(0, 12);

    [Party] public static readonly List<TurretPart> All = [];

    /// <summary>Place of the part in the turret's printer, in pixels from the turret's foot.</summary>
    [Lasting(Because.TOOL)] public static Vector2 Seat = SEAT_DEF;

    public Turret Owner;

    /// <summary>Hidden: the part lies under rubble. Peek: its glints show through that. Both are always set together.</summary>
    public bool Hidden, Peek;

    bool inClaws;
    float sparkT;

    public bool HaulReady => !inClaws && !Hidden && Owner.Lives() && Owner.WantsPart;
    public bool Reserved { get; set; }
    public float HaulX => X;
    public float HaulTop => PART_H;
    public bool HaulToBelt => false;
    public string HaulSheet => "turret_part";

    public void Init(float x, Turret owner)
    {
        (X, Owner) = (x, owner);
        TakeBand(BAND_PROP, PROP_SLOTS);
        MakeSprite(Tex.Frames(HaulSheet), Band + L_MAIN);
        All.Add(this);
    }

    /// <summary>Puts the part behind the rubble, or in front of the ruin.</summary>
    public void Cover(int band, bool hidden)
    {
        SetBand(band);
        Hidden = Peek = hidden;
    }

    public Vector2 HaulAt() => Pos + new Vector2(0, PART_H);
    public Vector2 HaulDropAt() => Seat + new Vector2(Owner.Lives() ? Owner.X : X, 0);
    public void Hauled() => (inClaws, Spr.Enabled) = (true, false);
    public void DroneLost() => (inClaws, Spr.Enabled) = (false, true);

    public void Delivered()
    {
        Owner.Alive()?.TakePart(HaulDropAt(), Drone.DropSpot);
        Object.Discard();
    }

    protected override void OnGone() => All.Remove(this);

    protected override void OnFrame()
    {
        if (inClaws || Hidden && !Peek) return;
        sparkT += Time.Delta;
        if (P.Unseen(Pos, SPARK_RISE, 2 * SPARK_RISE)) return;
        float breath = 0.5f + 0.5f * Maths.Sin(2.2f * sparkT);
        P.Glow(Pos + new Vector2(0, 9), 8 + 2 * breath, new(0.93f, 0.62f, 0.24f, 0.12f + 0.07f * breath), Band + L_GEAR);
        P.Glow(Pos + new Vector2(0, 24), 7 + 3 * breath, new(0.93f, 0.66f, 0.3f, 0.06f + 0.04f * breath), Band + L_GEAR);
        for (int i = 0; i < SPARKS; i++) DrawSpark(i);
    }

    void DrawSpark(int i)
    {
        float rounds = 0.37f * i + 0.42f * sparkT, risen = rounds % 1 / SPARK_SHARE;
        if (risen > 1) return;
        // Each spark of each round rises from another point of a circle.
        float angle = 2.1f * i + 1.7f * MathF.Floor(rounds);
        var off = new Vector2(4 * Maths.Cos(angle) + 3 * risen * Maths.Sin(3.2f * risen + 1.7f * angle), 4 + SPARK_RISE * risen);
        P.Rect(Pos + off, Vector2.One, new(1, 0.85f, 0.6f, 0.9f * (1 - risen * risen)), Band + L_LIGHT);
    }
}
