using static Tarnwel.PixCanvas;

namespace Tarnwel;

// Paints the hall, from back to front.
public sealed partial class Smelter
{
    /// <summary>Pixels: height of the upper ends of the hook's two cables, and their distance from its middle.</summary>
    const int CABLE_TOP = 137, CABLE_DX = 3;

    /// <summary>Seconds for which the fingers are still painted as claws after they have let a piece go.</summary>
    const float CLAW_AFTER = 0.6f;

    static readonly Color32 CABLE = C(58, 60, 70);

    /// <summary>Buffer for the picture of a robot that is melting.</summary>
    readonly Color32[] meltScratch = new Color32[SNAP * SNAP];

    /// <summary>
    /// The canvas on which robots and pieces of the engine are painted. No snow may lie on them, so they go onto the arms' canvas
    /// (fcv) while there is still snow on the hall's (cv): until the smelter is at full power.
    /// </summary>
    PixCanvas Dry => power < 1 ? fcv : cv;

    void Draw()
    {
        bool running = stage == Stage.Running;
        Vector2 hook = running ? new(Maths.Round(pl.Tel.At(t)), HookAt(t)) : new(PARK, HOOK_TOP);
        basePx.CopyTo(cv.Px, 0);
        fcv.Clear();
        DrawGlow();
        lv.Render();
        cv.Blit(lv.Px, LavaBath.W, LavaBath.H, MID, 0, flip: false);
        ut.DrawBack(cv, this);
        Gate(running ? pl.Gate.At(t) : 0);
        if (running) BoomDraw(pl.Boom.At(t), pl.Ext.At(t), pl.Hang.At(t));
        else BoomDraw(BOOM_UP, ext: 0, hang: 0);
        if (running) DrawPieces();
        else if (Ready) Dry.Blit(engPx, engW, engH, DOCK, DOCK_Y, flip: false);
        if (Ready && p2.K > 0) DrawCooling();
        foreach (var bay in bays) DrawRobot(bay, hook, running);
        // Until it is cast, a piece is a printed frame of struts.
        if (running && pl.Held(t) is { } held)
            PutPiece(held.Full ? held.Cast(t) : held.Frame(t), held, hook.X, held.BottomAt(hook.Y));
        cv.Blit(trolleyPx, TROL_W, TROL_H, hook.X, HOOK_TOP, flip: false);
        DrawHook(hook, running);
        DrawParticles();
        DrawArms(running);
        Upload(cv, sr);
        Upload(fcv, armsR);
        stale = false;
    }

    /// <summary>Paints the pieces that stand on the dock, as far as they are made.</summary>
    void DrawPieces()
    {
        foreach (var print in pl.Prints)
        {
            var pc = print.Piece;
            float rows = (t - print.T0) * print.Speed;
            if (t < print.T0) continue;
            if (print.Solid || t < pl.LoadOf(pc).T0) PutPiece(pc.Printed(rows, print.Solid, print.Speed), pc, DOCK, pc.Bottom0);
            else if (t >= pl.LoadOf(pc).T1) PutPiece(pc.Cast(t), pc, DOCK, pc.Bottom0);
        }
    }

    /// <summary>Paints the two cast rings over the finished engine while they still glow.</summary>
    void DrawCooling()
    {
        PutPiece(p1.Cast(t), p1, DOCK, p1.Bottom0);
        PutPiece(p2.Cast(t), p2, DOCK, p2.Bottom0);
    }

    /// <summary>Paints a piece, as far as it isn't under the lava. What is under it is erased from src, too.</summary>
    /// <param name="x">The piece's middle.</param>
    /// <param name="bottom">Height of its lower edge.</param>
    void PutPiece(Color32[] src, Piece pc, float x, float bottom)
    {
        BehindLava(src, pc.W, Maths.RoundInt(x) - pc.W / 2, Maths.RoundInt(bottom), upperGlow: 0.5f);
        Dry.Blit(src, pc.W, pc.H, x, bottom, flip: false);
    }

    /// <summary>Erases a picture's pixels that are under the lava's surface, and lets the two rows above it glow.</summary>
    /// <param name="upperGlow">How strongly the upper one of these rows glows, from 0 to 1.</param>
    void BehindLava(Color32[] px, int width, int left, int bottom, float upperGlow)
    {
        for (int x = 0; x < width; x++)
        {
            if (SurfW(left + x) < bottom) continue;
            int sunk = Maths.FloorInt(SurfW(left + x)) - bottom;
            for (int y = 0, i = x; y <= sunk + 2 && i < px.Length; y++, i += width)
                if (px[i].A > 0) px[i] = y <= sunk ? default : y == sunk + 1 ? LAVA[7] : Mix(px[i], LAVA[6], upperGlow);
        }
    }

    void DrawRobot(Bay b, Vector2 hook, bool running)
    {
        if (b.Px == null || b.Stage == BayStage.Gone) return;
        if (b.Melt != null)
        {
            DrawMelt(b.Melt, hook.X);
            return;
        }
        var at = b.At;
        if (running && t >= pl.MinerTel[b.I]) at = hook - new Vector2(0, MINER_HANG + b.H);
        else if (running) at = new(pl.Mx[b.I].At(t), pl.My[b.I].At(t));
        Dry.Blit(b.Px, SNAP, b.H, at.X, at.Y, flip: false);
    }

    /// <summary>Paints what is left of a melting robot; its lowest pixels glow.</summary>
    /// <param name="x">The robot's middle.</param>
    void DrawMelt(LavaBath.Melt melt, float x)
    {
        for (int i = 0; i < melt.Px.Length; i++)
            meltScratch[i] = !melt.Alive[i] ? default : (melt.Bottom + i / SNAP - SurfW(x + i % SNAP - SNAP / 2)) switch
            {
                < 2.5f => LAVA[7],
                < 5 => Mix(melt.Px[i], LAVA[5], share: 0.5f),
                _ => melt.Px[i],
            };
        cv.Blit(meltScratch, SNAP, melt.Ht, x, melt.Bottom, flip: false);
    }

    /// <summary>
    /// Paints the hook, its fingers and the probe on a canvas of their own, and cuts them off at the lava's surface.
    /// </summary>
    void DrawHook(Vector2 hook, bool running)
    {
        layer.Clear();
        ut.DrawProbe(layer, lv);
        layer.VLine(hook.X - CABLE_DX, hook.Y + 6, CABLE_TOP, CABLE);
        layer.VLine(hook.X + CABLE_DX, hook.Y + 6, CABLE_TOP, CABLE);
        layer.Blit(traversePx, TRAV_W, TRAV_H, hook.X, hook.Y - 2, flip: false);
        bool claws = running && HandlesPiece();
        for (int i = 0; i < ARMS; i++)
            if (claws) ClawArm(layer, hook + TARM_BASE[i], hook + tarms[i], ARM_SIDE[i]);
            else StretchArm(layer, hook + TARM_BASE[i], hook + tarms[i], ARM_SIDE[i]);
        if (running && Beat % 3 != 2) DrawCurrent(hook);
        BehindLava(layer.Px, HOOK_W, HOOK_X0, bottom: 0, upperGlow: 1);
        cv.Blit(layer.Px, HOOK_W, HOOK_H, HOOK_X0 + HOOK_W / 2, 0, flip: false);
    }

    /// <summary>Whether the hook takes, holds or has just let go a piece of the engine, and not a robot.</summary>
    bool HandlesPiece()
    {
        foreach (var grab in pl.Grabs)
            if (grab.Piece != null && Within(t, grab.T0, grab.T1 + CLAW_AFTER)) return true;
        return pl.Held(t) != null;
    }

    /// <summary>Paints the electric current that draws the lava up into a piece's printed frame.</summary>
    void DrawCurrent(Vector2 hook)
    {
        foreach (var dip in pl.Dips)
        {
            if (!Within(t, dip.T1 - 0.5f, dip.T2)) continue;
            layer.Arc(hook + new Vector2(-2, 7), hook + new Vector2(-9 - Beat % 5, -PIECE_HANG), Beat);
            layer.Arc(hook + new Vector2(2, 7), hook + new Vector2(10 + Beat % 4, -PIECE_HANG), Beat + 3);
        }
    }
}
