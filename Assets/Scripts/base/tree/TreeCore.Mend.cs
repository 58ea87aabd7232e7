namespace Tarnwel;

// Welders close the cracks in the dome's glass pixel by pixel, from the tips back to where they began.
public partial class TreeCore
{
    /// <summary>Number of pixels that a picture of cracks counts for when there is no map of them.</summary>
    const int CRACK_PX = 54;

    /// <summary>Height in pixels from which a welder's beam starts.</summary>
    const float WELDER_Y = 22;

    /// <summary>Pixels from the tree to the point on the glass at which a welder aims while he has no pixel to close.</summary>
    const float WELD_ASIDE = 62;

    /// <summary>Minimum pixels along the ground between a welder and what he welds.</summary>
    const float WELDER_OFF = 24;

    /// <summary>
    /// The beam glides to a pixel that is more than AIM_JUMP pixels away: per second by AIM_GLIDE times the distance, and at
    /// least by AIM_GLIDE_MIN pixels. After AIM_KEEP seconds without welding it begins right at its target.
    /// </summary>
    const float AIM_GLIDE = 7, AIM_GLIDE_MIN = 40, AIM_JUMP = 1.5f, AIM_KEEP = 0.5f;

    /// <summary>Seconds of welding that haven't closed a pixel yet.</summary>
    float mendT;

    /// <summary>
    /// healDone: number of closed pixels. healOf, healLevel: the picture of cracks and the size of dome that they belong to.
    /// </summary>
    int healDone, healOf, healLevel;

    /// <summary>Where the beams of both welders point.</summary>
    Vector2 aimAt;

    /// <summary>World time at which aimAt was last set; −1 before the first time.</summary>
    float aimT = -1;

    /// <summary>
    /// World x at which the left and the right welder stand. They only step outwards until no crack is left; then it is NaN, and
    /// the next cracks begin afresh.
    /// </summary>
    readonly float[] standAt = [float.NaN, float.NaN];

    /// <summary>World x from which the left and the right welder reach all present cracks.</summary>
    readonly float[] standNeed = new float[2];

    /// <summary>The picture of cracks and the size of dome, in one number, that standNeed was worked out for; −1 before.</summary>
    int standKey = -1;

    static float PixelTime => 1 / Math.Max(0.01f, Cfg.mendRate);
    DomeCracks CrackMap => DomeCracks.Of(DomeLevel);

    /// <summary>Whether a welder has been at work on the dome just now.</summary>
    public bool MendBusy => mendWork > 0;

    /// <summary>Number of pixels that are mended in the present picture of cracks.</summary>
    public int Healed => healOf == Cracks && healLevel == DomeLevel ? healDone : 0;

    /// <summary>Lets one welder close cracks for a frame.</summary>
    public void MendDome(float dt)
    {
        if (Cracks <= 0) return;
        mendWork = WORK_LASTS;
        mendT += dt;
        if (CrackMap is { } map)
        {
            Unseal(map);
            while (mendT >= PixelTime && Cracks > 0)
            {
                mendT -= PixelTime;
                HealPixel(map);
            }
        }
        else
            while (mendT >= PixelTime * CRACK_PX && Cracks > 0)
            {
                mendT -= PixelTime * CRACK_PX;
                Wear = FrameWear(Cracks - 1);
            }
        ShowCracks();
    }

    void HealPixel(DomeCracks map)
    {
        int[] order = map.Order(Cracks);
        int healed = Healed;
        if (healed < order.Length)
        {
            Spark(PixelSpot(map, order[healed]));
            healed++;
        }
        (healOf, healDone, healLevel) = (Cracks, healed, DomeLevel);
        Unseal(map);
    }

    /// <summary>Once all pixels of a picture are closed, goes on to the next one with fewer cracks that has any.</summary>
    void Unseal(DomeCracks map)
    {
        while (Cracks > 0 && Healed >= map.Order(Cracks).Length)
        {
            Wear = FrameWear(Cracks - 1);
            (healOf, healDone, healLevel) = (Cracks, 0, DomeLevel);
        }
    }

    Vector2 PixelSpot(DomeCracks map, int pixel) => map.Local(pixel) + (crackSr.Lives() ? crackSr.Object.Position : CracksAtRest);

    /// <summary>Place of the picture of cracks on glass at rest. A blow makes the glass jump, but only in the drawing.</summary>
    Vector2 CracksAtRest => Object.Position + new Vector2(0, DeckY - DOME_SUNK);

    /// <summary>The point on the glass at which a welder aims while he has no pixel to close.</summary>
    Vector2 WeldPoint(int side) => new(X + WELD_ASIDE * side, DomeHeight * 0.55f + DeckY);

    /// <summary>Returns world x at which a welder stands before he knows what to mend.</summary>
    public float WeldStandX(int side)
    {
        var point = WeldPoint(side);
        return point.X + Math.Max(point.Y - WELDER_Y, WELDER_OFF) * side;
    }

    /// <summary>Returns world x at which a welder stands to mend the present cracks.</summary>
    public float MendStandX(int side)
    {
        float plain = WeldStandX(side);
        if (Cracks <= 0 || CrackMap is not { } map) return plain;
        int frame = Math.Clamp(Cracks, 0, map.Frames - 1), key = frame + 1000 * DomeLevel;
        if (key != standKey) MeasureStand(map, frame, key);
        int i = side < 0 ? 0 : 1;
        float needed = side < 0 ? Math.Min(standNeed[0], plain) : Math.Max(standNeed[1], plain);
        bool reaches = side < 0 ? needed >= standAt[i] : needed <= standAt[i];
        return reaches ? standAt[i] : standAt[i] = Maths.Round(needed);
    }

    /// <summary>Works out how far out the welders must stand so that no beam to a crack rises more steeply than 45°.</summary>
    void MeasureStand(DomeCracks map, int frame, int key)
    {
        standKey = key;
        (standNeed[0], standNeed[1]) = (float.MaxValue, float.MinValue);
        for (int i = 0; i < map.W * map.H; i++)
        {
            if (!map.Has(frame, i)) continue;
            var middle = map.Local(i) + CracksAtRest + new Vector2(0.5f, 0.5f);
            float reach = Math.Max(middle.Y - WELDER_Y, WELDER_OFF);
            standNeed[0] = Math.Min(standNeed[0], middle.X - reach);
            standNeed[1] = Math.Max(standNeed[1], middle.X + reach);
        }
    }

    /// <summary>Moves a welder's beam on towards the next pixel to close, and returns the point at which it aims.</summary>
    /// <param name="side">−1 for the left welder, 1 for the right one.</param>
    public Vector2 MendAim(int side)
    {
        if (NextPixel is not { } target) return WeldPoint(side);
        float now = WorldTime.Now, since = now - aimT, off = Vector2.Distance(target, aimAt);
        bool glides = aimT >= 0 && since is >= 0 and <= AIM_KEEP && off > AIM_JUMP;
        aimAt = glides ? Maths.Toward(aimAt, target, since * Math.Max(AIM_GLIDE_MIN, AIM_GLIDE * off)) : target;
        aimT = now;
        return aimAt;
    }

    /// <summary>The middle of the pixel that is closed next; null when nothing is left.</summary>
    Vector2? NextPixel
    {
        get
        {
            if (Cracks <= 0 || CrackMap is not { } map) return null;
            int[] order = map.Order(Cracks);
            return Healed < order.Length ? PixelSpot(map, order[Healed]) + new Vector2(0.5f, 0.5f) : null;
        }
    }
}
