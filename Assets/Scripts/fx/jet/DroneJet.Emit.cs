namespace Tarnwel;

// Fresh flame at the nozzles. How it behaves at the engine's present power stands in the array "mood", at the indices RATE,
// SPEED, CHUG and others. R draws a random number, and Count a number of particles that come at a rate.
public partial class DroneJet
{
    /// <summary>
    /// Share of the craft's sideways speed that fresh flame takes along, and how strongly the craft's push blows it back.
    /// </summary>
    const float CARRY = 0.6f, PUSH_BACK = 1.5f;

    /// <summary>The two beats in which a weak flame pulses, in radians per second: 5.3 and 2.1 pulses.</summary>
    const float CHUG_FAST = 33.300884f, CHUG_SLOW = 13.194689f;

    /// <summary>Seconds from one of the igniter's showers of sparks to the next.</summary>
    const float CRACKLE_EVERY = 0.16f;

    /// <summary>Seconds of sputtering before the first cough.</summary>
    const float FIRST_COUGH = 0.9f;

    /// <summary>Size of a pop after the engine's stop; a large cough has 1.</summary>
    const float POP_SIZE = 0.7f;

    /// <summary>Time on the jet's clock at which the engine first sputtered since it has power; −1 before that.</summary>
    float startT = -1;

    /// <summary>Time on the jet's clock of the next cough.</summary>
    float nextCough;

    /// <summary>Seconds since the igniter's last shower of sparks.</summary>
    float sparkClock;

    /// <summary>The sideways speed that the craft gives its flame.</summary>
    float Lean => CARRY * Carry.X - PUSH_BACK * Push;

    /// <summary>
    /// Returns the downward speed that flame gets from a sinking craft. Without it the craft would fall into its own fire.
    /// </summary>
    /// <param name="free">Share of the craft's movement that the flame doesn't follow by itself; see <see cref="Ride"/>.</param>
    float Sink(float free) => Math.Max(-Carry.Y, 0) * free;

    /// <summary>Lets out what comes from the nozzles in a step.</summary>
    void Emit(float dt, float power)
    {
        if (running)
        {
            MoodAt(power, mood);
            for (int i = 0; i < nozN; i++)
            {
                Flame(i, dt, power);
                Embers(i, dt);
            }
        }
        else if (power > 0 && !stopped) Sputter(dt, power);

        for (int i = pops.Count - 1; i >= 0; i--)
            if (pops[i] <= clock)
            {
                pops.RemoveAt(i);
                if (stopped) Burst(EitherNozzle(), POP_SIZE * look.Burst);
            }
    }

    int EitherNozzle() => R() < 0.5f ? 0 : 1;

    /// <summary>Lets fresh flame out of a nozzle. A weak one pulses and wanders from side to side.</summary>
    void Flame(int i, float dt, float power)
    {
        float beat = 0.6f * Maths.Sin(1.7f * i + CHUG_FAST * clock) + 0.4f * Maths.Sin(CHUG_SLOW * clock + 0.6f + i);
        float chug = Math.Max(0.12f, 1 + mood[CHUG] * beat);
        float wander = 0.55f * Maths.Sin(2 * i + 3.1f * clock) + 0.35f * Maths.Sin(7.7f * clock + i);
        float exit = Maths.Sqrt(chug) * mood[SPEED] * look.Speed * NozLength[i], jitter = look.Speed * (20 * mood[WOB] + 6);
        for (int n = Count(mood[RATE] * chug * look.Rate * NozRate[i], dt); n > 0; n--)
        {
            float across = power < STEADY ? Math.Clamp(Gauss(deviation: 0.45f) + wander, -1, 1) : R(-1, 1);
            float speed = exit * R(0.86f, 1.12f);
            float heat = (1 + 0.12f * (1 - Math.Abs(across))) * R(0.88f, 1) * mood[TEMP];
            var at = new Vector2(nozX[i] + 0.42f * across * nozW, nozY - R(0.5f, 2));
            var v = new Vector2(across * speed * mood[SPREAD] + Gauss(jitter) + Lean, -speed - Sink(1 - Ride));
            Spawn(at, v, heat, life: R(0.75f, 1) * mood[LIFE], FIRE, i);
        }
    }

    /// <summary>Lets embers rise around a nozzle.</summary>
    void Embers(int i, float dt)
    {
        for (int n = Count(look.Sparks * (22 * mood[WOB] + 4), dt); n > 0; n--)
            Spawn(new(nozX[i] + R(-10, 10), nozY - R(4, 40)), new(Gauss(25), R(10, 50)), heat: 1, life: R(0.6f, 1.4f), EMBER, i);
    }

    /// <summary>An engine that doesn't catch yet: it steams, crackles and coughs.</summary>
    void Sputter(float dt, float power)
    {
        if (startT < 0) (startT, nextCough) = (clock, clock + FIRST_COUGH);
        float steam = (7 + 9 * power / CATCHES) * look.Smoke;

        // Puffs swell from the radius r0 to rm; tau is the time constant of that, in seconds.
        for (int i = 0; i < nozN; i++)
            for (int n = Count(steam, dt); n > 0; n--)
                Puff(new(nozX[i] + R(-6, 6), nozY - 3), new(Gauss(deviation: 8), -R(35, 60)), STEAM,
                    r0: 2, rm: R(5, 9) * look.PuffSize, tau: 0.8f, life: R(1.2f, 2));
        Crackle(dt);
        if (clock < nextCough) return;
        // Coughs grow over the first two seconds.
        Burst(EitherNozzle(), (0.55f + 0.5f * Math.Min(0.5f * (clock - startT), 1)) * look.Burst);
        nextCough = clock + R(0.4f, 0.75f);
    }

    /// <summary>The igniter's showers of sparks, at the left and the right nozzle in turn.</summary>
    void Crackle(float dt)
    {
        sparkClock += dt;
        if (sparkClock < CRACKLE_EVERY) return;
        sparkClock -= CRACKLE_EVERY;
        int i = Maths.FloorInt(clock / CRACKLE_EVERY) % 2;
        for (int n = Maths.RoundInt(((int)R(0, 6) + 5) * look.Sparks); n > 0; n--)
        {
            var v = Downward(R(-0.65f, 0.65f)) * R(50, 115);
            Spawn(new(nozX[i] + R(-7, 7), nozY - 1), v, heat: 1, life: R(0.5f, 1), SPARK, i);
        }
    }

    /// <summary>Adds a cough or a pop: a three-lobed ball of fire with soot and sparks.</summary>
    /// <param name="i">Index of its nozzle.</param>
    /// <param name="size">1 for a large cough.</param>
    void Burst(int i, float size)
    {
        // The turn of the three lobes, in radians.
        float lobes = R(0, 6.3f);
        var middle = new Vector2(nozX[i], nozY - 4 - 6 * size);
        for (int n = (int)(240 * size); n > 0; n--)
        {
            float angle = R(0, 2 * Maths.PI), haste = R();
            float radius = (1 + 0.4f * Maths.Sin(lobes + 3 * angle)) * 6 * size * Maths.Sqrt(R());
            var way = Maths.Direction(angle);
            var v = size * (way * (20 + 70 * haste) - new Vector2(0, 40));
            Spawn(middle + radius * way, v, heat: 1 - 0.45f * haste + R(-0.05f, 0.05f), life: 0.6f - 0.3f * haste, FIRE, i);
        }
        for (int n = (int)(2 * size + 2); n > 0; n--)
            Puff(new(nozX[i] + R(-6, 6), nozY - R(8, 20)), new(Gauss(deviation: 10), R(-6, 6)), SOOT,
                r0: 3, rm: R(7, 10) * size + 2, tau: 0.6f, life: R(1.8f, 2.8f));
        for (int n = (int)(8 * size); n > 0; n--)
        {
            var v = Downward(R(-1.3f, 1.3f)) * R(60, 140);
            Spawn(new(nozX[i] + R(-5, 5), nozY - 3), v, heat: 1, life: R(0.4f, 0.9f), SPARK, i);
        }
        flash = Math.Max(flash, 0.6f * size);
    }

    /// <summary>Returns the direction at an angle from straight down, in radians.</summary>
    static Vector2 Downward(float angle) => new(Maths.Sin(angle), -Maths.Cos(angle));
}
