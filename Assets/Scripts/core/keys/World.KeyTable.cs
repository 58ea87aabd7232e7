using System.Globalization;

namespace Tarnwel;

public sealed partial class World
{
    /// <summary>
    /// What each launch key does. A comment in the tables tells what one sees by the keys below it, up to the next comment; where
    /// it names a place, the hero begins there.
    /// </summary>
    static partial class KeyTable
    {
        /// <param name="Name">Ends with "=" when a value must follow, and with "?" when one may.</param>
        /// <param name="Do">Gets the value; null for a bare key.</param>
        readonly record struct Rule(string Name, Action<World, string> Do)
        {
            /// <summary>Whether this rule is the key's; "value" gets what follows its "=", or null.</summary>
            public bool Takes(string key, out string value)
            {
                value = null;
                char end = Name[^1];
                if (end is not ('=' or '?')) return key == Name;
                var name = Name.AsSpan(0, Name.Length - 1);
                if (end == '?' && name.SequenceEqual(key)) return true;
                if (key.Length <= name.Length || key[name.Length] != '=' || !key.AsSpan().StartsWith(name)) return false;
                value = key[(name.Length + 1)..];
                return true;
            }
        }

        static Rule[][] Tables => [RUN, .. PlayTables, STANDS, TOOLS, JOBS];

        /// <summary>
        /// Tables whose keys change what happens in the world. In a network game the guest's machine follows those of the host, so
        /// none of them may do anything else, such as writing a file.
        /// </summary>
        static Rule[][] PlayTables => [PARTY, PLACES, BASE, TESTS, SCENES, FLIGHTS, WEATHER, COOP];

        /// <summary>Further keys that change what happens. The code that they concern finds them in LaunchKeys.OfWorld.</summary>
        static readonly string[] OTHERS =
        [
            "--astro", "--aurora", "--biome=", "--biomevisit=", "--boil", "--boost", "--boosttest", "--caves=", "--flyto=",
            "--fog", "--fog=", "--hangar", "--meadow", "--pack=", "--packplanks=", "--secret", "--secretforest", "--twister",
            "--walker=",
        ];

        /// <summary>Whether a key changes what happens in the world, and not only what this machine shows or writes.</summary>
        public static bool ChangesPlay(string key) =>
            PlayTables.Any(table => table.Any(rule => rule.Takes(key, out _))) ||
            OTHERS.Any(name => name[^1] == '=' ? key.StartsWith(name, StringComparison.Ordinal) : key == name);

        /// <summary>Carries out a key. Unknown keys are skipped, since other code may read them.</summary>
        public static void Read(World w, string key)
        {
            foreach (var table in Tables)
                foreach (var rule in table)
                    if (rule.Takes(key, out string value))
                    {
                        rule.Do(w, value);
                        return;
                    }
        }

        // These return "otherwise" if the number can't be read.
        static int Whole(string v, int otherwise = 0) => int.TryParse(v, out int n) ? n : otherwise;
        static float Number(string v, float otherwise = 0) =>
            float.TryParse(v, NumberStyles.Float, CultureInfo.InvariantCulture, out float f) ? f : otherwise;

        /// <summary>Moves the party to this sol (day of the planet) at least.</summary>
        static void StartOnSol(World w, int sol) => w.DifficultyIndex = w.Day = Math.Max(w.Day, sol);

        /// <summary>Like StartOnSol, but the last blood night counts as yesterday's, so that tonight is a usual night.</summary>
        static void StartOnSolWithoutBloodNight(World w, int sol)
        {
            StartOnSol(w, sol);
            w.LastBloodSol = w.Day - 1;
        }

        /// <summary>Makes the run open a test stand.</summary>
        static void Open(World w, Sandbox.Preset stand)
        {
            IsSandbox = true;
            w.startPreset = stand;
        }
    }
}
