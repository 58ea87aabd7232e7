namespace Tarnwel;

public sealed partial class SecretLab
{
    /// <summary>One pixel of a flying plank.</summary>
    /// <param name="Home">Place in the plank, from the lower left corner.</param>
    /// <param name="Off">How far the pixel strays in the middle of its way.</param>
    /// <param name="T0">Value of the flight's T at which the pixel sets off.</param>
    readonly record struct PlankPixel(Vector2 Home, Vector2 Off, Color C, float T0);

    /// <summary>A plank that streams along the lab's route as its pixels (mols, for molecules), the top row first.</summary>
    sealed class Flight
    {
        /// <summary>Seconds from the start of the top row to that of the bottom row.</summary>
        const float MOL_STAGGER = 0.55f;

        /// <summary>Seconds in one step of a pixel's random delay, which has 0 to 3 steps.</summary>
        const float MOL_LATE = 0.03f;

        /// <summary>Pixels per second of the flight.</summary>
        const float MOL_SPEED = 230;

        /// <summary>Maximum pixels by which a pixel strays from the route, on each axis.</summary>
        const float MOL_SPREAD = 2.5f;

        /// <summary>Pixels of the route over which the plank dissolves, or takes shape.</summary>
        const float HOME_BLEND = 30;

        /// <summary>Pixels of way that count as none.</summary>
        const float NO_WAY = 0.01f;

        /// <summary>Minimum alpha of a pixel that flies.</summary>
        const int LEAST_ALPHA = 8;

        /// <summary>Number of steps to each side from which a pixel's straying is drawn at random.</summary>
        const int SCATTER_STEPS = 10;

        /// <summary>The hero from whom the plank comes or to whom it goes, if there is one.</summary>
        public Protagonist Hero;

        /// <summary>The backpack that a paid plank leaves; null for any other plank.</summary>
        public Backpack Pack;

        /// <summary>
        /// The plank's grain in the hero's backpack. Null until that has made room for it, or once a paid plank has left it.
        /// </summary>
        public PackSim.Grain Grain;

        /// <summary>Seconds since the launch. The plank waits unseen while they are negative.</summary>
        public float T;

        /// <summary>Where in the lab the plank flies to or from: its place at a pedestal, or its column in the bank's pile.</summary>
        public int Slot;

        /// <summary>Whether the pixels form a plank at the route's start, and at its end.</summary>
        public bool HomeStart, HomeEnd;

        readonly SecretLab lab;
        readonly List<PlankPixel> mols = [];

        /// <summary>The T0 of the pixel that sets off last.</summary>
        float stagger;

        public Flight(SecretLab lab)
        {
            this.lab = lab;

            // When the last pixel arrives is part of play, so every machine must draw the same numbers.
            var chance = new Random(Dice.Range(0, int.MaxValue));
            if (lab.plankFrames is not [var plank, ..] || Tex.Pixels(plank, out int w, out int h) is not { } pixels) return;
            for (int row = 0; row < h; row++)
                for (int column = 0; column < w; column++)
                {
                    if (pixels[row * w + column] is not { A: >= LEAST_ALPHA } color) continue;
                    float start = (1 - row / (float)h) * MOL_STAGGER + MOL_LATE * chance.Next(4);
                    mols.Add(new(new(column, row), new(Stray(), Stray()), Dock.LitLamp(column, h - 1 - row) ?? color, start));
                    stagger = Math.Max(stagger, start);
                }

            float Stray() => chance.Next(-SCATTER_STEPS, SCATTER_STEPS + 1) * MOL_SPREAD / SCATTER_STEPS;
        }

        float Flown(in PlankPixel mol) => (T - mol.T0) * MOL_SPEED;

        /// <summary>Moves and draws the pixels; returns true once all have arrived.</summary>
        public bool Fly(float dt)
        {
            T += dt;
            float length = lab.route.Length;
            if (length <= NO_WAY) return true;
            if (lab.Shown && T >= 0)
                foreach (var mol in mols) Draw(mol, Flown(mol), length);
            return T > stagger && Touched(length) >= 1;
        }

        void Draw(in PlankPixel mol, float s, float length)
        {
            if (s < 0 && !HomeStart || s >= length && !HomeEnd) return;
            s = Math.Clamp(s, 0, length);
            // How far the pixel is in its place in the plank, 0 to 1.
            float home = Math.Max(HomeStart ? 1 - Ease.Smooth(s / HOME_BLEND) : 0,
                HomeEnd ? Ease.Smooth((s - length + HOME_BLEND) / HOME_BLEND) : 0);
            var at = lab.route.Along(s) + home * mol.Home + Maths.Sin(MathF.PI * s / length) * (1 - home) * mol.Off;
            lab.mols.Put(at.X, at.Y, mol.C.WithAlpha(lab.seen));
        }

        /// <summary>Returns the share of the pixels that have flown at least this far; 1 for a plank without pixels.</summary>
        public float Touched(float at)
        {
            int there = 0;
            foreach (var mol in mols)
                if (Flown(mol) >= at) there++;
            return there == mols.Count ? 1 : there / (float)mols.Count;
        }

        /// <summary>Melts the plank in the giver's backpack away as its pixels leave.</summary>
        public void Departing()
        {
            if (Grain == null) return;
            Grain.Reveal = Math.Min(Grain.Reveal, 1 - Touched(NO_WAY));
            if (Grain.Reveal > 0) return;
            Pack.DropPartGrain(Grain);
            Grain = null;
        }

        /// <summary>Sends the plank back: every pixel turns round where it is. From then on the route must be given backwards.</summary>
        public void Rebound()
        {
            float length = lab.route.Length;
            (HomeStart, HomeEnd, stagger) = (HomeEnd, HomeStart, 0);
            for (int i = 0; i < mols.Count; i++)
            {
                mols[i] = mols[i] with { T0 = T - (length - Math.Clamp(Flown(mols[i]), 0, length)) / MOL_SPEED };
                stagger = Math.Max(stagger, mols[i].T0);
            }
        }
    }
}
