using static Tarnwel.PixCanvas;
using static Tarnwel.SmelterHallData;

namespace Tarnwel;

public sealed partial class Smelter
{
    // The moving parts of the instruments. Their housings are painted on the hall's sheet.
    sealed partial class Utensils
    {
        /// <summary>Foot of the left one of the four bars that show the heat.</summary>
        static readonly Vector2 BARS = new(-153, 50);

        /// <summary>Pixels of the pipe in which the coolant runs.</summary>
        static readonly float COOL_LENGTH = COOL.Zip(COOL.Skip(1), Vector2.Distance).Sum();

        static readonly Color32 CYAN_OFF = C(40, 60, 70), AMBER_OFF = C(90, 70, 40), LAMP_OFF = C(30, 40, 52),
            COOLANT = C(150, 220, 255), BEAD = C(250, 246, 230), BUBBLE = C(170, 222, 232);

        public void DrawBack(PixCanvas c, Smelter s)
        {
            Pump(c, s);
            Spokes(c, RISER_VALVE, valveR);
            Spokes(c, VALVES[0], valveA);
            Spokes(c, VALVES[1], valveB);
            foreach (var (x, bottom, top) in THERMS)
                c.VLine(x, bottom - 1, bottom + s.power * Heat(s) * (top - bottom - 1), VALVE[2]);
            Needle(c, REGULATOR, length: 2, 0.8f * needle + 0.05f * s.power * Maths.Sin(3 * tt));
            Needle(c, GAUGES[0], length: 1, 0.9f * needle + 0.04f * s.power * Maths.Sin(4.1f * tt));
            Needle(c, GAUGES[1], length: 1, 0.7f * needle + 0.04f * s.power * Maths.Sin(3.3f * tt + 1));
            Needle(c, TANK_DIAL, length: 2, needle);
            for (int i = 0; i < LAMPS.Length; i++) Lamp(c, LAMPS[i], s.power * (0.55f + 0.45f * Maths.Sin(3 * tt - 1.4f * i)));
            for (int i = 0; i < TUBES.Length && s.power >= HUMMING; i++)
            {
                var (x, bottom, top) = TUBES[i];
                c.Dot(x, bottom + tubeB[i] % (top - bottom + 0.5f), BEAD);
            }
            for (int i = 0; i < BUBBLES; i++)
                if (bubT[i] > 0) Dot(c, TANK_WINDOW + new Vector2(bubX[i], bubT[i]), BUBBLE);
            Reading(c, s.Beat);
            Eye(c, s.power, s.Beat);
        }

        void Pump(PixCanvas c, Smelter s)
        {
            // Pixels between two drops of coolant, and pixels per second at which they run.
            const int GAP = 7, FLOW = 14;
            var crank = 2 * Maths.Direction(9 * s.power * tt);
            Dot(c, FLYWHEEL + crank, STEEL[3]);
            Dot(c, FLYWHEEL - crank, STEEL[3]);
            Dot(c, POWER_LAMP, s.power > HUMMING ? CYAN : CYAN_OFF);
            for (int along = 0; along < COOL_LENGTH && s.power > FAINT; along += s.power < AWAKE ? 2 * GAP : GAP)
                Dot(c, Polyline.At(COOL, (along + FLOW * tt) % COOL_LENGTH), Mix(COPPER[3], COOLANT, 2 * s.lv.Heat));
        }

        static void Spokes(PixCanvas c, Vector2 at, float angle)
        {
            for (int spoke = 0; spoke < 4; spoke++)
                for (int far = 1; far <= 2; far++) Dot(c, at + far * Maths.Direction(angle + spoke * MathF.PI / 2), VALVE[3]);
        }

        /// <param name="value">What the dial shows: 0 points to the lower left, 1 to the lower right.</param>
        static void Needle(PixCanvas c, Vector2 at, int length, float value)
        {
            var way = Maths.Direction(Maths.Lerp(210, -30, value) * Maths.TO_RADIANS);
            for (int far = 1; far <= length; far++) Dot(c, at + far * way, VALVE[1]);
            Dot(c, at, STEEL_D[0]);
        }

        static void Lamp(PixCanvas c, Vector2 at, float lit)
        {
            Dot(c, at, Mix(LAMP_OFF, GLASS[3], lit));
            if (lit <= 0.75f) return;
            Dot(c, at + Vector2.UnitX, GLASS[2]);
            Dot(c, at + Vector2.UnitY, GLASS[2]);
        }

        /// <summary>Shows the heat that the probe has measured: four bars, each lower than the one to its left.</summary>
        void Reading(PixCanvas c, int beat)
        {
            // GAP: pixels by which each bar is further right and lower. TALLEST: height of the first bar at full heat.
            const float GAP = 1.5f, TALLEST = 10;
            var color = read < 0.5f ? CYAN : read < 0.8f ? AMBER : LAVA[5];
            for (int i = 0; i < 4; i++)
                c.VLine(BARS.X + GAP * i, BARS.Y, BARS.Y - 1 + Maths.Round(TALLEST * read - GAP * i), color);
            // The probe's lamp; the hall's sheet has its glow at the same place.
            c.Dot(PYRO_X, 64, probe > 0.95f && beat % 6 < 3 ? AMBER : AMBER_OFF);
        }

        public void DrawProbe(PixCanvas c, LavaBath lv)
        {
            // Pixels above the probe's tip that can glow.
            const float GLOWING = 8;
            float tip = TipY(lv);
            for (int y = Maths.CeilInt(tip); y <= PYRO_TOP; y++)
            {
                float heat = Math.Max(0, 1 - (y - tip) / GLOWING) * tipK;
                c.Dot(PYRO_REACH, y, heat > 0.08f ? LAVA[3 + (int)(4 * heat)] : LIGHT[2]);
            }
            c.Dot(PYRO_REACH - 1, PYRO_TOP, STEEL_D[1]);
        }
    }
}
