namespace Tarnwel;

// What the files hold. A sound's variants count from 1.
public sealed partial class SoundForge
{
    /// <summary>
    /// The form of two files. catalog.json lists all sounds, which the page gathers by group. variants.json tells what was made of
    /// each, and the knobs and the bus with which the game's clips were made.
    /// </summary>
    [Serializable]
    public sealed class Catalog
    {
        /// <summary>
        /// Names for variants that have none of their own, by number. Each sound has at least as many variants as there are names
        /// here, or 3 if there are none.
        /// </summary>
        public List<string> variants;
        public List<Entry> events = [];
        public List<ShapeSet> shapes = [];

        /// <summary>Number of the treatment that all sounds get but those of the group BUS_SKIP.</summary>
        public int bus;
    }

    /// <summary>A sound of the game: a row of the page.</summary>
    [Serializable]
    public sealed class Entry
    {
        public string id, group = "";

        /// <summary>The group within the group; empty for none.</summary>
        public string sub = "";
        public string title = "";

        /// <summary>Tells developers when the game plays the sound.</summary>
        public string where = "";
        public bool loop;

        /// <summary>The variant that the game ships, or the first of several; 0 for none.</summary>
        public int applied;

        /// <summary>All variants of a sound that ships several. The game plays them together, or in turns.</summary>
        public List<int> layers;
        public bool turns;

        /// <summary>Number of variants that the sound has by itself. Where nothing is decided, the game plays them all.</summary>
        public int made = 1;

        /// <summary>For each shipped variant, the number of the recording that the game's clip was made from.</summary>
        public List<int> bakedGens;

        /// <summary>As shipped: loudness and hearing distance in percent, 0 for the usual ones; strokes per second, times ten.</summary>
        public int volume, reach, pulse;

        /// <summary>Distance and strokes where nothing was decided; a distance of 0 is the usual one.</summary>
        [NonSerialized] public int ownReach, ownPulse;

        /// <summary>True if the sound's pitch varies as long as nothing else was decided.</summary>
        public bool walkNew;

        /// <summary>
        /// One entry per variant. gens: number of the recording. peaks: its picture. alive: whether it exists. kinds: its origin.
        /// </summary>
        public List<int> gens;
        public List<string> peaks, names;
        public List<bool> alive;

        /// <summary>The variants in the order of the page; null for that of their numbers.</summary>
        public List<int> order;

        public List<string> kinds;
    }

    /// <summary>The knobs of one variant, as in <see cref="SoundShape.Knobs"/>.</summary>
    [Serializable]
    public sealed class ShapeSet
    {
        public string id;
        public int v, pitch, dark, thin, dirt, space;

        /// <summary>An older, coarser fade-in, which is only read.</summary>
        public int attack;
        public int fadeIn, fadeOut, tail = 100, head;

        public SoundShape.Knobs Knobs => new SoundShape.Knobs
        {
            pitch = pitch, dark = dark, thin = thin, dirt = dirt, space = space,
            fadeIn = fadeIn < 1 ? (int)Math.Round(attack * 0.4) : fadeIn, fadeOut = fadeOut, tail = tail, head = head,
        }.Mend();

        public static ShapeSet FromKnobs(string key, SoundShape.Knobs k)
        {
            var (id, v) = Split(key);
            return new()
            {
                id = id, v = v, pitch = k.pitch, dark = k.dark, thin = k.thin, dirt = k.dirt, space = k.space,
                fadeIn = k.fadeIn, fadeOut = k.fadeOut, tail = k.tail, head = k.head,
            };
        }
    }

    /// <summary>trims.json, which is shipped. New cuts are in <see cref="Marks.trims"/>.</summary>
    [Serializable]
    public sealed class Trims
    {
        public List<TrimItem> items = [];
    }

    /// <summary>
    /// The whole recording from which a variant was cut. id, v: the variant's sound and number, which its key joins. src: the
    /// recording's file in Sounds/src. In seconds: where the variant begins (a) and ends (b), and the recording's length (dur).
    /// peaks: its picture, a letter for each column. peak: its highest sample, shown by the last letter of WaveView.ALPHABET.
    /// </summary>
    [Serializable]
    public sealed class TrimItem
    {
        public string key, id;
        public int v;
        public string src, title = "", author = "", peaks = "";
        public float a, b, dur, peak;
    }

    /// <summary>sounds.json: all that was decided.</summary>
    [Serializable]
    public sealed class Marks
    {
        public List<Mark> marks = [];

        /// <summary>For each variant the recording that was heard last.</summary>
        public List<Generation> heard = [];

        /// <summary>The sounds' bookmarks.</summary>
        public List<Flag> flags = [];

        /// <summary>Id of the focused sound; empty for none.</summary>
        public string focus;
        public List<Amount> volumes = [], reaches = [], pulses = [];
        public Palette palette = new();

        /// <summary>Filters: only sounds without an accepted variant, with an unheard variant, without a like.</summary>
        public bool onlyOpen, onlyNew, onlyUnliked;

        /// <summary>
        /// Bookmarks of which a shown sound must have one; ids of sounds that are liked, and that are crossed out; keys of
        /// favourite variants.
        /// </summary>
        public List<string> flagFilters = [], likes = [], rowCuts = [], favs = [];

        /// <summary>Whether the rows show the waves of their variants.</summary>
        public bool waves;
        public List<CutRange> trims = [];

        /// <summary>Keys of the headings that are folded.</summary>
        public List<string> collapsed = [];
        public List<ShapeSet> shapes = [];
        public List<PitchWalkCfg> walks = [];

        /// <summary>Number of the treatment, as in <see cref="Catalog.bus"/>; −1 for the shipped one.</summary>
        public int bus = -1;
    }

    /// <summary>What was decided about a variant: the state is "ok", "drop" or another word from SoundForge.Tables.</summary>
    [Serializable] public sealed class Mark { public string id; public int v; public string state; }
    [Serializable] public sealed class Generation { public string id; public int v, gen; }
    [Serializable] public sealed class Flag { public string id, color; }

    /// <summary>A decided amount: in percent, but for pulses in tenths of a stroke per second.</summary>
    [Serializable] public sealed class Amount { public string id; public int pct; }

    /// <summary>Colours of the focused row and of the three bookmarks.</summary>
    [Serializable] public sealed class Palette { public string focus, flag1, flag2, flag3; }

    /// <summary>A new cut of a variant: seconds of the recording at which it begins (a) and ends (b).</summary>
    [Serializable] public sealed class CutRange { public string id; public int v; public float a, b; }
}
