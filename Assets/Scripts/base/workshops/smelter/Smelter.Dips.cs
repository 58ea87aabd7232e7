namespace Tarnwel;

// What goes into the lava bath: robots, which melt, and pieces of the engine, lattices that draw up lava and come out cast.
public sealed partial class Smelter
{
    /// <summary>Seconds after the planned end of a melting at which the robot is gone, whatever is left of it.</summary>
    const float MELT_AFTER = 1.9f;

    /// <summary>Seconds for which a piece is still followed after its drink, until it has left the lava.</summary>
    const float DIP_AFTER = 4;

    /// <summary>Pixels per second at which a robot slips from the hook's fingers when it hasn't melted in time.</summary>
    const float SLIP_SPEED = 12;

    /// <summary>Share of a drink after which the bath's level has sunk, and share after which the piece is full.</summary>
    const float SUNK_AT = 0.85f, FILLED_AT = 0.55f;

    /// <summary>The bath's level before the drink; NaN while no piece drinks.</summary>
    float level0 = float.NaN;

    /// <summary>Height of the lava's surface at a place this far right of the smelter's middle; −∞ beside the bath.</summary>
    float SurfW(float x) => LavaBath.InCavity(x - BX) ? lv.Surface(x - BX) : float.NegativeInfinity;

    /// <summary>Melts the robot that hangs from the hook, and lowers the hook as its feet vanish.</summary>
    /// <param name="hook">Place of the hook, from the middle of the smelter's foot.</param>
    void MeltStep(Plan.MinerDip dip, Vector2 hook, float dt)
    {
        var b = bays[dip.Bay];
        var melt = b.Melt ??= Consume(b);
        if (t >= dip.T2 && !melt.Done) b.Slip += SLIP_SPEED * dt;
        // What hasn't melted in time stays in the lava when the hook rises.
        float held = float.IsNaN(b.Hook) ? hook.Y : b.Hook;
        (melt.Cx, melt.Bottom) = (hook.X - BX, held - MINER_HANG - b.H - b.Slip);
        melt.Step(lv);
        if (t < dip.T1) return;
        if (Passes(dip.T1)) Sfx.At("smelt_splash", X + hook.X);
        if (!melt.Done) Sfx.Hold(this, "smelt_melt", X + hook.X);
        if (t < dip.T2 + MELT_REST)
        {
            if (float.IsNaN(b.Hook)) b.Hook = pl.Hook.At(dip.T1);
            b.Hook = Math.Max(b.Hook - (melt.Done ? 0 : MELT_SPEED * dt), lv.Level + LavaBath.IY0 + MINER_HANG);
        }
        if (t < dip.T2 + MELT_AFTER) return;
        melt.Drop(lv);
        b.Stage = BayStage.Gone;
    }

    /// <summary>Removes the robot from the world; only its picture is left to melt.</summary>
    LavaBath.Melt Consume(Bay b)
    {
        b.UseUp();
        return new(b.Px, SNAP, b.H, TAKE);
    }

    /// <summary>Lets the piece that hangs from the hook get wet, draw up lava, and come out full of metal.</summary>
    /// <param name="hook">Place of the hook, from the middle of the smelter's foot.</param>
    void DipPieceStep(Plan.Dip dip, Vector2 hook, float dt)
    {
        var pc = dip.Piece;
        int left = Maths.RoundInt(hook.X) - pc.W / 2;
        float bottom = pc.BottomAt(hook.Y);
        bool wet = Soak(pc, left, bottom);
        if (wet) pc.K = 1;   // as hot as the lava
        if (wet && !pc.TouchedLava) Plunge(pc, left);
        if (Within(t, dip.T1, dip.T2)) Drink(pc, left, bottom, Maths.Share(dip.T1, dip.T2, t), dt);
        if (t < dip.T2) return;
        if (!float.IsNaN(level0))
        {
            (lv.Level, level0) = (level0 - TAKE, float.NaN);
            pc.M.CopyTo(pc.Coat, 0);
        }
        if (pc.TOut < 0 && !wet) pc.TOut = t;
    }

    /// <summary>Coats the piece with lava wherever it is under the surface; returns whether any of it is.</summary>
    bool Soak(Piece pc, int left, float bottom)
    {
        bool wet = false;
        for (int x = pc.X0c; x <= pc.X1c; x++)
        {
            float depth = SurfW(left + x) - bottom;
            for (int y = 0; y < pc.H && y <= depth; y++)
                if (pc.In(x, y)) wet = pc.Coat[x + y * pc.W] = true;
        }
        return wet;
    }

    void Plunge(Piece pc, int left)
    {
        const int SPARKS = 14, POKE_GAP = 5;
        pc.TouchedLava = true;
        Sfx.At("smelt_splash", X + left + pc.W / 2);
        for (int x = pc.X0c; x < pc.X1c; x += POKE_GAP) lv.Poke(left + x - BX, amp: -5, width: 3);
        for (int i = 0; i < SPARKS; i++)
        {
            float x = AnyInBath(pc, left);
            var v = Upward(lowest: 0.4f) * Vary(18, 40);
            lv.AddSpark(x, lv.Surface(x) + 1, v.X, v.Y, life: Vary(0.4f, 1));
        }
    }

    /// <summary>A random x along the piece, measured from the left edge of the bath's picture.</summary>
    float AnyInBath(Piece pc, int left) => left + Vary(pc.X0c, pc.X1c) - BX;

    void Drink(Piece pc, int left, float bottom, float share, float dt)
    {
        const float STEAMS = 4, GULPS = 2.5f;
        Sfx.Hold(this, "smelt_drink", X + left + pc.W / 2);
        if (float.IsNaN(level0))
        {
            // What has melted but hasn't raised the level yet counts already.
            (level0, lv.Pending, pc.StartSurface) = (lv.Level + lv.Unsettled, 0, new float[pc.W]);
            for (int x = 0; x < pc.W; x++) pc.StartSurface[x] = SurfW(left + x);
        }
        lv.Level = level0 - TAKE * Ease.Smooth(share / SUNK_AT);
        if (Chance(STEAMS * dt) && AnyInBath(pc, left) is var at)
            lv.AddSteam(at, lv.Surface(at) + 2, Vary(1.4f, 2.6f), vx: Vary(-3, 3));
        if (Chance(GULPS * dt)) lv.Poke(AnyInBath(pc, left), amp: -3, width: 2);
        Fill(pc, Ease.Smooth(share / FILLED_AT) * (pc.H + 3) - bottom);
    }

    /// <summary>Fills a piece with lava, which climbs as a wavy line, along the frame a little ahead of the rest.</summary>
    /// <param name="rise">Add this to the surface's height at a column to get the row that the lava has reached.</param>
    static void Fill(Piece pc, float rise)
    {
        const float FRAME_LEAD = 2.5f, FRONT_ROWS = 1.2f;
        for (int x = pc.X0c; x <= pc.X1c; x++)
        {
            float line = pc.StartSurface[x] + rise + 1.5f * Maths.Sin(0.9f * x + 2) + Maths.Sin(0.31f * x);
            for (int y = 0, i = x; y < pc.H; y++, i += pc.W)
            {
                pc.Coat[i] |= pc.M[i] && y <= line - (pc.Lat[i] ? 0 : FRAME_LEAD);
                pc.Front[i] = y > line - FRONT_ROWS && y <= line;
            }
        }
    }
}
