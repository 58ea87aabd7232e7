namespace Tarnwel;

public sealed partial class LavaBath
{
    /// <summary>A robot's picture that is lowered into the lava. Each pixel that reaches the surface melts and drifts in it.</summary>
    public sealed class Melt
    {
        /// <summary>Pixels above the surface at which metal already melts.</summary>
        const float SCALD = 0.3f;

        /// <summary>Height of the picture's lowest row at which the whole picture is under the lava.</summary>
        const float FAR_BELOW = -200;

        /// <summary>Pixels of the picture, the bottom row first. Never written.</summary>
        public readonly Color32[] Px;

        /// <summary>Width and height of the picture.</summary>
        public readonly int Wd, Ht;

        /// <summary>Whether each pixel is still there.</summary>
        public readonly bool[] Alive;

        /// <summary>
        /// X of the picture's middle, in the bath's own pixels, and height of its lowest row. Whoever holds the picture sets them
        /// before each step.
        /// </summary>
        public float Cx, Bottom;

        /// <summary>Pixels by which each molten pixel raises the lava's level.</summary>
        readonly float molVol;

        /// <summary>Number of pixels that are still there.</summary>
        int alive;

        /// <param name="total">Pixels by which the whole picture raises the lava's level.</param>
        public Melt(Color32[] px, int w, int h, float total)
        {
            (Px, Wd, Ht) = (px, w, h);
            Alive = Array.ConvertAll(px, Smelter.IsSolid);
            alive = Alive.AsSpan().Count(true);
            molVol = alive > 0 ? total / alive : 0;
        }

        public bool Done => alive < 1;

        public void Step(LavaBath lv)
        {
            int before = alive, left = Maths.RoundInt(Cx) - Wd / 2;
            for (int i = 0; i < Alive.Length; i++)
            {
                int column = left + i % Wd;
                if (Alive[i] && InCavity(column) && Bottom + i / Wd <= lv.Surface(column) + SCALD) Dissolve(lv, i, column);
            }
            if (alive < before) Seethe(lv, before - alive);
        }

        /// <summary>Melts at once whatever still hangs above the bath.</summary>
        public void Drop(LavaBath lv)
        {
            Bottom = FAR_BELOW;
            Step(lv);
        }

        void Dissolve(LavaBath lv, int pixel, int column)
        {
            Alive[pixel] = false;
            alive--;
            int outward = column > Cx || Math.Abs(column - Cx) < 0.5f && lv.Chance(share: 0.5f) ? 1 : -1;
            float vx = outward * lv.Vary(6, 26) + lv.Vary(-3, 3);
            lv.AddMol(column, depth: lv.Vary(0, 2.2f), vx, life: lv.Vary(2, 4.5f), Px[pixel], molVol);
        }

        /// <summary>Makes the surface ripple, steam and spark where pixels have just melted.</summary>
        void Seethe(LavaBath lv, int melted)
        {
            float x = Cx + lv.Vary(-0.35f, 0.35f) * Wd, surface = lv.Surface(x);
            lv.Poke(x, -Math.Min(0.7f * melted, 10), width: 3);
            if (lv.Chance(0.25f * melted)) lv.AddSteam(x, surface + 2, life: lv.Vary(1.6f, 3), vx: lv.Vary(-3, 3));
            for (int sparks = (int)(0.35f * melted) + (lv.Chance(share: 0.4f) ? 1 : 0); sparks > 0; sparks--)
            {
                var v = lv.Vary(18, 46) * lv.Upward(lowest: 0.35f);
                lv.AddSpark(x, surface + 1, v.X, v.Y, life: lv.Vary(0.4f, 1.1f));
            }
        }
    }
}
