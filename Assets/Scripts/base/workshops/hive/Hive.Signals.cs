using static Tarnwel.PixCanvas;

namespace Tarnwel;

// The signal lamps. They run while the hive works, and blink together while a finished rocket nose waits for its drone.
public partial class Hive
{
    static readonly Color32 OFF_RED = C(90, 40, 34), OFF_AMBER = C(96, 72, 34), OFF_DOT = C(40, 42, 52);

    /// <summary>The cabinet's lamp and lever.</summary>
    static readonly Vector2 CAB_LAMP = new(-150, 44), CAB_LEVER = new(-159, 50);

    /// <summary>Paints all of the small machinery on the building (hd), not only the lamps.</summary>
    void PaintDecor()
    {
        var c = hd.Begin();
        DrawRim(c);
        DrawWindow(c);
        DrawCabinet(c);
        DrawCables(c);
        DrawBundle(c);
        DrawTank(c);
        DrawBeacon(c);
        DrawFan(c);
        foreach (var bee in bees) bee.Draw(c, clock);
        hd.End();
    }

    void DrawRim(PixCanvas c)
    {
        for (int i = 0; i < RIM_LAMPS.Length; i++)
        {
            bool lit = Beckons ? clock % 0.7f < 0.15f : HdWorking && Maths.Repeat(1.3f * clock - 0.12f * i, 1) < 0.3f;
            var color = !lit ? OFF_DOT : i % 2 == 1 ? CYAN : AMBER;
            c.Dot(-RIM_LAMPS[i].X, RIM_LAMPS[i].Y, color);
            c.Dot(RIM_LAMPS[i].X, RIM_LAMPS[i].Y, color);
        }
    }

    void DrawWindow(PixCanvas c)
    {
        if (!HdWorking && readyFlash <= 0) return;
        var glass = readyFlash > 0 ? WHITE : Mix(GLASS[1], GLASS[3], 0.5f + 0.5f * Maths.Sin(2.4f * clock));
        c.Rect(WINDOW0.X, WINDOW0.Y, WINDOW1.X, WINDOW1.Y, glass);
        c.Dot(WINDOW0.X + 1, WINDOW1.Y, WHITE);
    }

    void DrawCabinet(PixCanvas c)
    {
        // Number of small lamps on the cabinet, of which one after the other lights up.
        const int CHASE = 4;
        var way = Maths.Direction((60 - 120 * Ease.Smooth(leverT)) * Maths.TO_RADIANS) * new Vector2(-1, 1);
        var knob = CAB_LEVER + way * 3.5f;
        c.Line(CAB_LEVER + way, knob, STEEL[3]);
        c.Dot(CAB_LEVER.X, CAB_LEVER.Y, STEEL_D[0]);
        c.Dot(knob.X, knob.Y, RED);
        for (int i = 0; i < CHASE; i++) c.Dot(-155 + 3 * i, 50, HdWorking && (int)(5 * clock) % CHASE == i ? CYAN : OFF_DOT);
        // The hive's own picture has the cabinet's lamp lit; this puts it out.
        if (HdWorking && clock % 0.8f < 0.4f) return;
        c.Rect(CAB_LAMP.X - 1, CAB_LAMP.Y, CAB_LAMP.X + 1, CAB_LAMP.Y + 2, OFF_AMBER);
        c.Dot(CAB_LAMP.X, CAB_LAMP.Y + 3, STEEL[1]);
    }

    /// <summary>Paints the beacon, which turns while the hive works and flashes while the nose waits.</summary>
    void DrawBeacon(PixCanvas c)
    {
        float x = BEACON.X, y = BEACON.Y, facing = Maths.Cos(7 * clock), aside = Maths.Sin(7 * clock);
        bool flash = Beckons && clock % 0.35f < 0.1f;
        hiveLamps?.Set("антенна", flash || HdWorking && facing > 0 ? 1 : 0);
        c.Rect(x - 1, y - 1, x + 1, y + 1, flash ? RED : OFF_RED);
        if (flash) c.Dot(x, y, WHITE);
        if (!HdWorking) return;
        c.Dot(x + Maths.Round(aside), y, facing > 0 ? WHITE : RED);
        if (facing <= 0.3f || Math.Abs(aside) <= 0.6f) return;
        // Its ray, as it sweeps past the viewer.
        for (int i = 2; i <= 4; i++) c.Dot(x + Maths.Side(aside) * i, y, i < 4 ? RED : OFF_RED);
    }
}
