namespace Tarnwel;

public sealed partial class Fauna
{
    public sealed class Kind
    {
        public string Title { get; init; }

        /// <summary>The kind's name in saves and launch keys, and the beginning of its sheets' names.</summary>
        public string Key { get; init; }

        /// <summary>
        /// Where the animal's energy glows when it faces right, in pixels from its feet: Organ as it walks, Stand as it grazes.
        /// </summary>
        public Vector2 Organ => FaunaShapes.Of(Key).Organ;
        public Vector2 Stand => FaunaShapes.Of(Key).Stand;

        /// <summary>How often the kind is chosen for its haunt, compared with the others there.</summary>
        public float Weight { get; init; }

        /// <summary>Pixels of ground that one walk cycle covers.</summary>
        public float Stride => FaunaShapes.Of(Key).Stride;

        /// <summary>Makes animals with their own behaviour; null for a plain grazer.</summary>
        public Func<Grazer> Make { get; init; }
        public Haunt Home { get; init; }

        /// <summary>Frames of the "_stoop" sheet. Nothing asks for them: the sheet itself tells.</summary>
        public int StoopFrames { get; init; } = STOOP_FRAMES;

        /// <summary>
        /// Further sheets, and how many frames they have. Nothing asks for them: each animal's class loads its own.
        /// </summary>
        public (string Name, int Frames)[] Acts { get; init; } = [];

        /// <summary>Half the animal's width in pixels.</summary>
        public float Half { get; init; } = 15;

        /// <summary>Pixels by which the picture reaches below the ground.</summary>
        public float Under { get; init; }

        /// <summary>Whether what is below the ground shows there, as a dark shape.</summary>
        public bool Ghost { get; init; }

        /// <summary>Whether the animal lives alone in a lair.</summary>
        public bool Lone => Home != Haunt.Pasture;

        // Names of the sheets that show the animal walking, grazing, bending down to graze, or in one of its Acts.
        public string Walk => Key + "_walk";
        public string Graze => Key + "_graze";
        public string Stoop => Key + "_stoop";
        public string Act(string act) => Key + "_" + act;

        /// <summary>Returns the name of the sheet that shows a sheet's organ lit.</summary>
        public static string GlowOf(string sheet) => sheet + "_glow";
    }
}
