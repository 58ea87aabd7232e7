namespace Tarnwel;

public sealed partial class Smelter
{
    /// <summary>The instruments around the bath.</summary>
    readonly Utensils ut = new();

    /// <summary>
    /// The instruments around the bath. They only show its state and change nothing. Places are pixels from the smelter's foot.
    /// </summary>
    sealed partial class Utensils
    {
        const int SEED = 13;

        /// <summary>Maximum number of bubbles in the tank at once.</summary>
        const int BUBBLES = 4;

        /// <summary>
        /// The probe that measures the lava's heat. PYRO_REACH: its x. PYRO_TOP: height of its tip while it is raised. PYRO_X: x
        /// of its lamp.
        /// </summary>
        const int PYRO_REACH = -128, PYRO_TOP = 74, PYRO_X = -146;

        /// <summary>
        /// Power above which the small instruments work, and above which the probe and the watcher, an eye on a neck, do too.
        /// </summary>
        const float HUMMING = 0.3f, AWAKE = 0.5f;

        /// <summary>Middle of the lower edge of the tank's window, and the vent from which the tank steams.</summary>
        static readonly Vector2 TANK_WINDOW = new(48, 21), TANK_VENT = new(53, 64);

        readonly Random rng = new(SEED);

        /// <summary>Seconds that the instruments have run.</summary>
        float tt;

        /// <summary>
        /// From 0 to 1: how far down the probe is, the heat of its tip, the heat that it reads, and the heat that the needles
        /// show.
        /// </summary>
        float probe, tipK, read, needle;

        /// <summary>Angles of the hand-wheels, in radians.</summary>
        float valveA, valveB, valveR;

        /// <summary>
        /// Bubbles in the tank, in pixels. bubT: height above the window's lower edge; 0 for no bubble. bubX: to the right of the
        /// window's middle.
        /// </summary>
        readonly float[] bubT = new float[BUBBLES], bubX = new float[BUBBLES];

        /// <summary>Pixels that the bead in each tube has risen in all. At a tube's top it begins again at the bottom.</summary>
        readonly float[] tubeB = [0.8f, 2.3f, 0.2f, 1.5f];

        /// <summary>Heat that the instruments feel, from 0 to 1.</summary>
        static float Heat(Smelter s) => Math.Min(1, s.lv.Heat) * (0.5f + 0.5f * s.Fullness);

        /// <summary>Height of the probe's tip, which goes three pixels into the lava, but not down to the floor.</summary>
        float TipY(LavaBath lv) => Maths.Lerp(PYRO_TOP, LavaBath.IY0 + Math.Max(2, lv.Level - 3), probe);

        public void Step(float dt, Smelter s)
        {
            tt += dt;
            Probe(dt, s);
            needle = Maths.Lerp(needle, s.power * Heat(s), Ease.Approach(1.2f * dt));
            // Each hand-wheel turns for a moment every few seconds.
            if (tt % 6 < 1.2f) valveA += 2.6f * s.power * dt;
            if ((tt + 3) % 7 < 1.4f) valveB -= 2.2f * s.power * dt;
            if ((tt + 1.5f) % 5 < 1) valveR += 3 * s.power * dt;
            Tank(dt, s);
            Watch(dt, s.power);
        }

        /// <summary>
        /// Dips the thermometer into the lava every few seconds; its dial keeps what the tip has read until the power goes off.
        /// </summary>
        void Probe(float dt, Smelter s)
        {
            // Seconds from one dip to the next, of the way down or up, and until the probe rises again.
            const float CYCLE = 8, MOVE_T = 1.2f, UP_AT = 2.8f;
            // Heat that the tip gains per second in the hottest lava, and loses outside.
            const float SOAKING = 2.5f, COOLING = 0.45f;
            float phase = (tt + 3) % CYCLE, down = Ease.Smooth(phase / MOVE_T) - Ease.Smooth((phase - UP_AT) / MOVE_T);
            probe = Maths.Toward(probe, s.power > AWAKE ? down : 0, 1.2f * dt);
            float surface = s.SurfW(PYRO_REACH);
            if (surface >= TipY(s.lv))
            {
                tipK = Math.Min(1, tipK + SOAKING * dt * Math.Max(0.2f, s.lv.Heat));
                read = Maths.Lerp(read, Heat(s), Ease.Approach(3 * dt));
                if (Vary(0, 1) < 3 * dt * s.lv.Liquid)
                    s.lv.AddSteam(PYRO_REACH - BX, surface + 2, life: Vary(1.2f, 2.2f), vx: Vary(-2, 2));
            }
            else tipK = Math.Max(0, tipK - COOLING * dt);
            read = Maths.Toward(read, s.power * read, 0.2f * dt);
        }

        /// <summary>Moves the bubbles in the tank and the beads in the tubes, and lets steam out on top.</summary>
        void Tank(float dt, Smelter s)
        {
            const float RISE = 7, WINDOW_H = 11;
            for (int i = 0; i < tubeB.Length; i++) tubeB[i] += s.power * (1.5f + 0.4f * i) * dt;
            for (int i = 0; i < BUBBLES; i++)
            {
                if (bubT[i] > 0) bubT[i] = bubT[i] > WINDOW_H ? 0 : bubT[i] + RISE * dt;
                else if (Vary(0, 1) < (2.5f * s.lv.Heat + 0.6f) * dt * s.power) (bubT[i], bubX[i]) = (0.01f, Vary(-1.5f, 1.5f));
            }
            if (s.power > HUMMING && Vary(0, 1) < (3.5f * s.lv.Heat + 0.8f) * dt)
                s.puffs.Add(new(TANK_VENT + new Vector2(Vary(-1, 1), 0), Life: Vary(1.6f, 2.6f), Vx: Vary(-2, 2)));
        }

        float Vary(float from, float to) => rng.Vary(from, to);
    }
}
