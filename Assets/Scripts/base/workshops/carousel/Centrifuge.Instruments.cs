using static Tarnwel.PixCanvas;

namespace Tarnwel;

// The drive shaft and the tachometer inside the hall, and the signal lamps outside.
public partial class Centrifuge
{
    /// <summary>Colours of the lamps below the tachometer, from the one that is lit first as the disk speeds up.</summary>
    static readonly Color32[] TACHO_LAMPS = [CYAN, CYAN, AMBER, RED];

    /// <summary>X of the drive shaft's ends, and its height.</summary>
    const int SHAFT_FROM = -72, SHAFT_TO = -34, SHAFT_Y = 18;

    /// <summary>A shaft that turns by more radians than this in a frame shows its winding only as a blur.</summary>
    const float SHAFT_BLUR = 1.1f;

    void PaintDecor(float dt)
    {
        var c = din.Begin();   // inside the hall
        DrawShaft(c, dt);
        DrawTacho(c);
        din.End();
        c = dout.Begin();   // outside
        radar.Draw(c);
        DrawLamps(c);
        DrawTransformer(c);
        DrawWires(c);
        DrawCrane(c);
        DrawBalloons(c);   // the gas bottles' wheel and gauge, and the boiler's relief valve
        dout.End();
    }

    void DrawShaft(PixCanvas c, float dt)
    {
        bool blurred = Math.Max(dt, 1 / 60f) * omega * SHAFT_GEAR > SHAFT_BLUR;
        for (int x = SHAFT_FROM; x <= SHAFT_TO; x++)
        {
            if (Math.Abs(x - COUPLINGS[0].X) <= 2 || Math.Abs(x - COUPLINGS[1].X) <= 2) continue;
            var winding = Maths.Direction((x - SHAFT_FROM) * 0.45f + shaftA);
            if (blurred && x % 2 == 0) c.Dot(x, SHAFT_Y, STEEL[0]);
            if (!blurred && winding.X > 0) c.Dot(x, SHAFT_Y + 0.5f + 1.6f * winding.Y, STEEL_D[0]);
        }
        foreach (var (x, angle) in COUPLINGS)
            if (!blurred && Maths.Direction(angle + shaftA) is { X: > 0 } mark) c.Dot(x, SHAFT_Y + 3 * mark.Y, STEEL[3]);
        if (stage == Stage.Spin && omega is > 4 and < 30 && HappensNow(perSecond: 6, dt))
            sparks.Add(CarouselSparks.SPARK, new(COUPLINGS[1].X + Vary(-2, 2), Vary(15, 21)), new(Vary(-20, 20), Vary(10, 30)),
                Vary(0.25f, 0.5f));
    }

    void DrawTacho(PixCanvas c)
    {
        c.Needle(TACHO, 210 - 240 * SpeedShare + 5 * Blur * Maths.Sin(clock * 47), length: 4.5f);
        int lit = Maths.CeilInt(TACHO_LAMPS.Length * SpeedShare - 0.01f);
        if (Blur > 0.3f && (int)(clock * 14) % 2 == 1) lit--;
        for (int i = 0; i < lit; i++) c.Dot(TACHO.X - 6 + 4 * i, TACHO.Y - 10, TACHO_LAMPS[i]);
    }

    void DrawLamps(PixCanvas c)
    {
        for (int i = 0; i < MAST_LAMP.Length; i++)
        {
            bool lit = Beckons ? clock % 0.7f < 0.15f : Working && Maths.Repeat(clock * 1.6f - 0.22f * i, 1) < 0.35f;
            Lamp(c, MAST_LAMP[i], lit, below: 1);
        }
        int running = (int)(clock * (0.35f * omega + 2)) % PANEL_LAMP.Length;
        for (int i = 0; i < PANEL_LAMP.Length; i++)
        {
            bool frantic = SpeedShare > 0.85f && i % 2 == (int)(clock * 20) % 2;
            Lamp(c, PANEL_LAMP[i], Working ? i == running || frantic : Opening || Ready, below: 0);
        }
    }

    /// <summary>Paints a dark lamp over the lit one of the sheet; a lit lamp only gives light.</summary>
    /// <param name="below">Rows of the lamp under its point; one more lies above.</param>
    void Lamp(PixCanvas c, (string Tag, Vector2 At, Color32 Off) lamp, bool lit, int below)
    {
        frontLamps?.Set(lamp.Tag, lit ? 1 : 0);
        if (!lit) c.Rect(lamp.At.X - 1, lamp.At.Y - below, lamp.At.X + 1, lamp.At.Y + 1, lamp.Off);
    }
}
