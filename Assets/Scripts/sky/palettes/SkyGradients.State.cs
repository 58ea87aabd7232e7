namespace Tarnwel;

public static partial class SkyGradients
{
    /// <summary>One hour of the sky. In every kit, a set of states for a biome, it has its own time and colours.</summary>
    public sealed class State
    {
        public readonly string Id, Title;

        // Values for each kit: the state's time, and its palettes as kits[kit][mood][colour]. defAt and defs are the built-in ones,
        // with which edits are compared.
        readonly float[] at = new float[KitCount], defAt = new float[KitCount];
        readonly Color[][][] kits = new Color[KitCount][][], defs = new Color[KitCount][][];

        public State(string id, string title, float start, Color[][] own)
        {
            (Id, Title) = (id, title);
            for (int kit = 0; kit < KitCount; kit++)
            {
                // Each biome has a kit of its own. Further ones are on offer (at present none).
                var row = kit < Biomes.All.Length ? null : Array.Find(OFFERS[kit - Biomes.All.Length].Rows, r => r.Id == id);
                (at[kit], kits[kit]) = (row?.At ?? start, Copy(row?.Pals ?? own));
                BakeIn(kit);
            }
        }

        /// <summary>
        /// When this state comes in the kit that is in use here: 0 is dawn, 1 dusk, 2 dawn again. DefAt, Pal, Def and Of also belong
        /// to that kit.
        /// </summary>
        public float At
        {
            get => at[Here];
            set => at[Here] = value;
        }

        public float DefAt => defAt[Here];
        public Color[][] Pal => kits[Here];
        public Color[][] Def => defs[Here];

        /// <param name="pal">Mood of the air: BLUE, ACID or RED.</param>
        public Color[] Of(int pal) => Pal[pal];
        public bool Changed => ChangedIn(Here);
        public void Reset() => ResetIn(Here);

        public float AtIn(int kit) => at[kit];
        public void SetAtIn(int kit, float v) => at[kit] = v;
        public Color[][] PalIn(int kit) => kits[kit];
        public float DefAtIn(int kit) => defAt[kit];
        public Color[][] DefIn(int kit) => defs[kit];

        /// <summary>Whether this state differs from the built-in one in a kit. What is too small for the file doesn't count.</summary>
        public bool ChangedIn(int kit)
        {
            if (Math.Abs(at[kit] - defAt[kit]) > 0.0001f) return true;
            for (int pal = 0; pal < PALS; pal++)
                for (int j = 0; j < COLS; j++)
                    if ((Color32)kits[kit][pal][j] != (Color32)defs[kit][pal][j]) return true;
            return false;
        }

        /// <summary>Makes the present values the built-in ones.</summary>
        public void BakeIn(int kit) => (defAt[kit], defs[kit]) = (at[kit], Copy(kits[kit]));

        public void ResetIn(int kit) => (at[kit], kits[kit]) = (defAt[kit], Copy(defs[kit]));

        public static Color[][] Copy(Color[][] from) => [.. from.Select(pal => (Color[])pal.Clone())];
    }
}
