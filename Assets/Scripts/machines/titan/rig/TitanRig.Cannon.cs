namespace Tarnwel;

// The cannon in the titan's hands charges, with a glow that runs along the barrel, and then fires one heavy bolt.
public partial class TitanRig
{
    /// <summary>Seconds of a charge.</summary>
    const float CHARGE = 1.4f;

    /// <summary>Minimum seconds between a shot and the next charge.</summary>
    const float CANNON_GAP = 0.9f;

    /// <summary>
    /// The gun's pivot on the grid in which the glow is measured: its column, and the rows from the top down to it. The gun's
    /// picture covers only a part of that grid; TitanArms in tools/art paints the barrel there.
    /// </summary>
    const int GUN_MID = 122, GUN_H = 38;

    /// <summary>First column of the glow.</summary>
    const int CHARGE_C0 = 176;

    /// <summary>Column and row of the knob at the muzzle.</summary>
    const int KNOB_C = 237, KNOB_R = 14;

    /// <summary>Waves of light in the barrel at a time.</summary>
    const int WAVES = 3;

    /// <summary>Columns from a wave's front to the end of its trail.</summary>
    const int TAIL = 9;

    /// <summary>Opacity of a wave.</summary>
    const float WAVE_A = 0.38f;

    /// <summary>The first and last row of the barrel's inside, from the grid's top, for each column of the glow.</summary>
    static readonly int[]
        BARREL_TOP = Runs((8, 1), (9, 11), (8, 1), (9, 11), (10, 19), (9, 3), (11, 5), (9, 3), (11, 2), (9, 9)),
        BARREL_BOT = Runs((19, 46), (18, 5), (19, 3), (18, 2), (19, 9));

    /// <summary>chargeT: seconds of the charge. cannonT: seconds since the last shot. −1 for none.</summary>
    float chargeT = -1, cannonT = -1;

    /// <summary>World x at which the charged shot is aimed.</summary>
    float chargeX;

    public bool Charging => chargeT >= 0;
    public float MuzzleY => Object.Position.Y + TitanData.MuzzleY + lastGy;

    /// <summary>Charges a shot at this place; returns false if the titan can't.</summary>
    public bool FireCannon(float targetX)
    {
        if (Salvoing || Charging || cannonT is >= 0 and < CANNON_GAP) return false;
        (chargeT, chargeX) = (0, targetX);
        Sfx.From(this, "titan_cannon_charge", AxisX);
        return true;
    }

    /// <summary>
    /// Updates the weapons in a frame in which nobody drives the titan: a charge is dropped, the gun swings home from its last
    /// shot, and what it has fired flies on.
    /// </summary>
    public void TickWithoutPilot(float dt)
    {
        DropCharge();
        bool swings = cannonT is >= 0 and < RECOIL_BACK + RECOIL_HOME;
        if (cannonT >= 0) cannonT += dt;
        if (swings) ShowIdle();
        fx.Tick(dt);
    }

    /// <summary>Clears all shots and charges, before the body is used for the next titan.</summary>
    public void Disarm()
    {
        DropCharge();
        cannonT = -1;
        StompWanted = Stomped = false;
        fx.Clear();
    }

    void DropCharge()
    {
        if (Charging) Sfx.Cut(this, "titan_cannon_charge");
        chargeT = -1;
    }

    void ChargeStep(float dt)
    {
        if (!Charging) return;
        if (Salvoing || !gun.Enabled) DropCharge();
        else if ((chargeT += dt) >= CHARGE) ShootCannon();
        else if (Painter.I is { } painter) DrawCharge(painter, chargeT / CHARGE);
    }

    void ShootCannon()
    {
        (chargeT, cannonT) = (-1, 0);
        fx.Cannon(OnGun(TitanData.MuzzleX, TitanData.MuzzleY), Facing, chargeX, OnGun(TitanData.PortX, TitanData.PortY));
        World.I.Alive()?.Shake(amp: 5, time: 0.45f, AxisX, swell: false);
    }

    /// <summary>Returns the place of a point of the gun, which bobs with the body.</summary>
    Vector2 OnGun(float x, float y) => Object.Position + new Vector2((lastGx + x) * Facing, lastGy + y);

    /// <summary>
    /// Draws the charge's glow. The waves come faster and brighter as k grows from 0 to 1, and the knob swells.
    /// </summary>
    void DrawCharge(Painter painter, float k)
    {
        float period = Maths.Lerp(0.55f, 0.3f, k), alpha = WAVE_A * Maths.Lerp(0.4f, 1, k);
        for (int i = 0; i < WAVES; i++)
        {
            float run = chargeT / period - (float)i / WAVES;
            if (run >= 0) DrawWave(painter, Maths.Smooth(CHARGE_C0, KNOB_C, run % 1), alpha);
        }
        var knob = GunPixel(KNOB_C, KNOB_R) + new Vector2(0.5f);
        float radius = Maths.Lerp(1.5f, 5, k * k);
        painter.Circle(knob, radius, TitanFx.PLASMA[1].WithAlpha(0.45f * k), gun.Order + 1, unlit: true);
        painter.Circle(knob, 0.45f * radius, TitanFx.PLASMA[0].WithAlpha(0.75f * k), gun.Order + 1, unlit: true);
    }

    /// <param name="head">Column of the wave's front, which ripples across the rows.</param>
    void DrawWave(Painter painter, float head, float alpha)
    {
        int last = Math.Min((int)head + 1, CHARGE_C0 + BARREL_TOP.Length - 1);
        for (int column = Math.Max((int)head - TAIL, CHARGE_C0); column <= last; column++)
            for (int row = BARREL_TOP[column - CHARGE_C0]; row <= BARREL_BOT[column - CHARGE_C0]; row++)
            {
                float behind = head + 1.2f * Maths.Sin(0.9f * row + 9 * WorldTime.Now) - column, left = 1 - behind / TAIL;
                if (behind is < 0 or > TAIL) continue;
                var color = TitanFx.PLASMA[behind < 2 ? 1 : behind < TAIL / 2f ? 2 : 3].WithAlpha(alpha * left * left);
                painter.Rect(GunPixel(column, row), Vector2.One, color, gun.Order + 1, unlit: true);
            }
    }

    /// <summary>Returns the place of the lower left corner of a pixel of the glow's grid, with row 0 at the top.</summary>
    Vector2 GunPixel(int column, int row) =>
        gun.Object.Position + new Vector2(Facing > 0 ? column - GUN_MID : GUN_MID - column - 1, GUN_H - 1 - row);

    static int[] Runs(params (int Row, int Columns)[] runs) =>
        [.. runs.SelectMany(static run => Enumerable.Repeat(run.Row, run.Columns))];
}
