using static Tarnwel.PixCanvas;

namespace Tarnwel;

// The transformer with its wires, the crane, and the valves of the gas bottles and the boiler.
public partial class Centrifuge
{
    /// <summary>Heights of the ends of the crane's hose: at the plug below, and at the pulley block.</summary>
    const int PLUG_TOP = 128, BLOCK_BOT = 159;

    /// <summary>Colours of a pulse on a wire, from its head to its tail.</summary>
    static readonly Color32[] PULSE = [WHITE, CYAN, GLASS[2]];

    /// <summary>Share of the wire from one pixel of a pulse to the next.</summary>
    const float PULSE_STEP = 0.025f;

    /// <summary>
    /// Returns the angle in degrees of a gauge's needle for a value from 0, at the lower left, over the top to 1, at the lower right.
    /// </summary>
    static float NeedleAt(float value) => 200 - 220 * value;

    /// <summary>Draws the transformer's gauge, and now and then an arc that jumps between its insulators.</summary>
    void DrawTransformer(PixCanvas c)
    {
        // An arc that skips the middle insulator bulges higher.
        int n = (int)(arc.To - arc.From);
        float high = n > INSUL[1] - INSUL[0] ? 4 : 2.5f;
        for (int i = 0; arcT > 0 && i <= n; i++)
        {
            int jag = i == 0 || i == n ? 0 : Maths.RoundInt(Tremble(1.5f, i));
            c.Dot(arc.From + i, INSUL_Y + high * Maths.Sin(Maths.PI * i / n) + jag, i % 3 == 0 ? CYAN : WHITE);
        }
        c.Needle(TR_GAUGE, NeedleAt(Ease.Smooth(SpeedShare)) + (arcT > 0 ? Tremble(20) : 0), length: 2.2f);
    }

    void DrawWires(PixCanvas c)
    {
        float hum = Ease.Smooth(SpeedShare) * 0.5f;
        DrawWire(c, 0, POLE_A, HALL_IN_A, 6 + 0.6f * Maths.Sin(clock * 0.9f) + hum * Maths.Sin(clock * 13));
        DrawWire(c, 1, POLE_B, HALL_IN_B, 9 + 0.7f * Maths.Sin(clock * 0.8f + 1.3f) + hum * Maths.Sin(clock * 11 + 0.5f));
    }

    void DrawWire(PixCanvas c, int lane, Vector2 pole, Vector2 hall, float sag)
    {
        c.Wire(pole, hall, sag, HOSE[3]);
        foreach (var pulse in pulses)
            for (int i = 0; pulse.Lane == lane && i < PULSE.Length && pulse.Along >= PULSE_STEP * i; i++)
            {
                float t = pulse.Along - PULSE_STEP * i;
                // Pulses follow the sag that PixCanvas.Wire draws.
                var at = Maths.Lerp(pole, hall, t);
                c.Dot(at.X, at.Y - 4 * sag * t * (1 - t), PULSE[i]);
            }
    }

    void DrawCrane(PixCanvas c)
    {
        c.Wheel(DRUM, 3.5f, drumA, STEEL, hub: STEEL_D[0]);
        c.Wire(DRUM + new Vector2(3, 0), BLOCK, (1 - tension) * 2 + 0.3f, HOSE[3]);
        float sway = (1 - tension) * 2.5f + 0.4f * Maths.Sin(clock * 1.1f) + 0.4f * Ease.Smooth(SpeedShare) * Maths.Sin(clock * 9);
        for (int y = PLUG_TOP; y <= BLOCK_BOT; y++)
        {
            float x = Maths.Round(BLOCK.X + sway * Maths.Sin((y - PLUG_TOP) * Maths.PI / (BLOCK_BOT - PLUG_TOP)));
            c.Dot(x - 1, y, HOSE[2]);
            c.Dot(x, y, HOSE[0]);
        }
    }

    /// <summary>Draws the gas bottles' vent wheel and gauge, and the handle of the boiler's relief valve.</summary>
    void DrawBalloons(PixCanvas c)
    {
        c.Wheel(VENT_WHEEL, 3, ventA, VALVE, hub: STEEL_D[0]);
        c.Needle(BOX_GAUGE, NeedleAt(pressure) + (ventT > 0 ? Tremble(12) : 0), length: 1.8f);
        var handle = RELIEF + 1.6f * Maths.Direction(radians: clock * 10);
        if (reliefOn > 0) c.Dot(handle.X, handle.Y, VALVE[3]);
    }
}
