using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// The garland under the roof, the two beacons on the roof, and the pulses in the cable on the floor. Places are in pixels to the
// right of the workshop's middle and above the ground.
public partial class PackWorkshop
{
    /// <summary>X of the garland's first and last lamp, and pixels from one lamp to the next.</summary>
    const int GARLAND_FROM = -98, GARLAND_TO = 72, GARLAND_STEP = 10;

    const int GarlandCount = (GARLAND_TO - GARLAND_FROM) / GARLAND_STEP + 1;

    /// <summary>Pixels from the arm's rail up to the garland.</summary>
    const int GARLAND_OVER_RAIL = 7;

    /// <summary>Pixels to each side of the board's middle in which the garland has no lamps.</summary>
    const int BOARD_HALF = 16;

    /// <summary>Seconds from one blink of a beacon to the next.</summary>
    const float BEACON_PERIOD = 1.8f;

    /// <summary>A pulse in the cable: its length in pixels, and pixels per second.</summary>
    const int PULSE_LENGTH = 8;
    const float PULSE_SPEED = 110;

    static readonly Vector2[] BEACONS = [new(-104, 129), new(98, 129)];

    /// <summary>Seconds until the next pulse in the cable; they don't pass while one runs.</summary>
    float cableT = 1;

    /// <summary>X of the running pulse's head; NaN while none runs.</summary>
    float cableHead = float.NaN;

    /// <param name="section">The workshop's cell at work, FORGE, PRESS or FLASK; 0 for none, PRINTED once the backpack is finished.</param>
    void PaintTwinkles(float dt, int section)
    {
        var hot = State == Phase.Ready ? Color.Lerp(BULB, READY, 0.7f) : BULB;
        for (int i = 0; i < GarlandCount; i++)
        {
            float x = GARLAND_FROM + GARLAND_STEP * i;
            if (Math.Abs(x - Board.X) < BOARD_HALF) continue;
            var socket = new Vector2(x, RailY(x) + GARLAND_OVER_RAIL);
            Box(socket, 1, 1, SOCKET, L_GLOWS);
            PaintBulb(socket + Up(1), BULB_OFF, hot, BulbGlow(i, WakeShare), radius: 4, alpha: 0.35f);
        }
        for (int k = 0; k < BEACONS.Length; k++)
        {
            Box(BEACONS[k] - Vector2.UnitX, 3, 1, SOCKET, L_GLOWS);
            PaintBulb(BEACONS[k] + Up(1), LED_OFF, section == PRINTED ? READY : BEACON, BeaconGlow(k), radius: 8, alpha: 0.5f);
        }
        for (int m = 0; m < CELLS; m++) PaintPanel(m, section);
        if (section != 0) PaintPulse(dt);
    }

    /// <summary>Paints a lamp of one pixel, and the light around it.</summary>
    void PaintBulb(Vector2 at, Color off, Color on, float glow, float radius, float alpha)
    {
        const float DIMMEST = 0.05f;
        if (glow <= DIMMEST) Box(at, 1, 1, off);
        else
        {
            Pixel(at, Color.Lerp(off, on, glow));
            Glow(at + PIXEL_MIDDLE, radius, on, alpha * glow);
        }
    }

    /// <summary>
    /// Light of lamp i of the garland. The lamps come on from the left, chase each other, make waves when the backpack is ready,
    /// and go out from the left.
    /// </summary>
    float BulbGlow(int i, float woken) => State switch
    {
        // Each lamp flashes as it comes on, goes out for a moment and then burns evenly.
        Phase.Waking => (woken - 0.6f - 0.25f * i / GarlandCount) switch
        {
            < 0 => 0,
            < 0.02f => 1,
            < 0.035f => 0.1f,
            _ => 0.55f,
        },
        Phase.Printing => (i - Beat(4)) % 3 == 0 ? 1 : 0.45f,
        Phase.Ready => 0.55f + 0.45f * Maths.Sin(3 * clock - 0.6f * i),
        Phase.Handing => (i - Beat(8)) % 4 == 0 ? 1 : 0.35f,
        Phase.Spent => PowerDown < 0.85f * (i + 1) / GarlandCount ? 0.45f : 0,
        _ => 0,
    };

    /// <summary>A counter that goes up hz times per second.</summary>
    int Beat(float hz) => (int)(hz * clock);

    float BeaconGlow(int k)
    {
        if (State == Phase.Asleep || WakeShare < 0.7f || PowerDown >= 0.25f) return 0;
        float blink = 1 - Maths.Share(0.08f, 0.3f, Maths.Repeat(0.5f * k + clock / BEACON_PERIOD, 1));
        return State == Phase.Spent ? 0.4f * blink : blink;
    }

    void PaintPulse(float dt)
    {
        if (float.IsNaN(cableHead))
        {
            if ((cableT -= dt) > 0) return;
            (cableHead, cableT) = (Cable.X, State == Phase.Printing ? Vary(2.2f, 3.2f) : Vary(1, 1.5f));
        }
        cableHead += PULSE_SPEED * dt;
        CablePulse(cableHead, PULSE_LENGTH, white: 2, alpha: 0.8f);
        if (cableHead - PULSE_LENGTH > CableEnd) cableHead = float.NaN;
    }
}
