using static Tarnwel.CarouselSparks;

namespace Tarnwel;

// Effects of the work: sparks from the disk's rim, a rumble, a blue glow, and steam and dust from everything that moves.
public partial class Centrifuge
{
    /// <summary>Radius of the disk in pixels, and the height of its rim.</summary>
    const float DISK_R = 54, RIM_Y = 24;

    /// <summary>Minimum seconds between two rumbles.</summary>
    const float RUMBLE_EVERY = 0.5f;

    /// <summary>Colour of the light inside the hall.</summary>
    static readonly Color GLOW = new(0.5f, 0.82f, 1);

    CarouselSparks sparks;
    Light2D glow;

    /// <summary>Value of "clock" when the last rumble began.</summary>
    float rumbleAt;

    void Effects(float dt)
    {
        if (Working) Strain(dt);
        Shine();
        Wheeze(dt);
        sparks.Tick(dt);
    }

    /// <summary>
    /// The faster the disk turns, the more happens: from 4 radians per second on sparks fly from its rim, from 10 on the boiler
    /// steams, and from 12 on the ground rumbles.
    /// </summary>
    void Strain(float dt)
    {
        if (omega > 4 && HappensNow(1.2f * omega, dt))
        {
            var way = Maths.Direction(theta + Vary(0, Maths.PI));
            sparks.Add(SKID, new(CX + way.X * DISK_R, RIM_Y), new(-way.Y * Vary(40, 90), Vary(5, 30)), Vary(0.25f, 0.5f));
        }
        if (omega > 10 && HappensNow(perSecond: 8, dt))
            sparks.Add(VAPOUR, new(FAN.X + Vary(-16, 16), Vary(128, 132)), new(Vary(-6, 6), Vary(8, 16)), Vary(1, 1.8f),
                outside: true);
        if (omega <= 12 || clock - rumbleAt <= RUMBLE_EVERY) return;
        rumbleAt = clock;
        Shake(0.12f * (1 + SpeedShare), seconds: 0.6f, swell: true);
    }

    /// <summary>Lights the disk, or the newest row of the cabin while that grows (Potter).</summary>
    void Shine()
    {
        // Height of the light above the disk, until the cabin begins to grow.
        const float OVER_DISK = 56;
        bool on = Working && omega > W_BLUR;
        if (on) glow ??= World.MakeLight(Object, default, intensity: 0, GLOW, scale: 0.9f, managed: false);
        glow?.Enabled = on;
        if (!on) return;
        glow.Object.LocalPosition = new(CX, stage == Stage.Potter ? FLOOR + cabRows : OVER_DISK);
        glow.Intensity = 0.7f * (0.8f + 0.2f * Maths.Perlin(9 * clock, 0.7f));
    }

    /// <summary>Dust and steam from the roof, the platform and the legs that catch the drone, while they move.</summary>
    void Wheeze(float dt)
    {
        if (shutter.Motion.Moving && HappensNow(perSecond: 20, dt))
            sparks.Add(GRIT, new(Vary(-20, 68), 150), new(Vary(-8, 8), Vary(3, 10)), Vary(0.5f, 1), outside: true);
        if (platformRise.Motion.Moving && HappensNow(perSecond: 16, dt))
            sparks.Steam(new(CX + Vary(-14, 14), 18), new(Vary(-14, 14), Vary(4, 14)), outside: false);
        if (!pad.LegsMoving || !HappensNow(perSecond: 18, dt)) return;
        sparks.Steam(new(pad.LegLX, pad.LegY), new(-Vary(6, 16), Vary(4, 12)));
        sparks.Steam(new(pad.LegRX, pad.LegY), new(Vary(6, 16), Vary(4, 12)));
    }
}
