namespace Tarnwel;

public static partial class GameStats
{
    /// <summary>All that stats.json holds.</summary>
    [Serializable]
    public sealed class FileData
    {
        /// <summary>The parties, the newest first.</summary>
        public List<Session> sessions = [];

        /// <summary>Ids of the parties deleted last, the newest at the end. No other running game brings them back.</summary>
        public List<string> gone = [];

        public FileData Copy() => new() { sessions = sessions.ConvertAll(static s => s.Copy()), gone = [.. gone] };
    }

    /// <summary>A party's record, over all runs of the program in which it was played.</summary>
    [Serializable]
    public sealed class Session
    {
        /// <summary>The party's name, after which its files are called.</summary>
        public string id = "";

        /// <summary>When the party began and when it was last played, by the player's own clock.</summary>
        public string started = "", last = "";

        /// <summary>Version of the game in which the party began.</summary>
        public string version = "";

        /// <summary>Seconds of play. After days of them a float would no longer notice a short frame.</summary>
        [AnySize] public double time;

        /// <summary>The latest sol (day of the planet) that the party has reached.</summary>
        public int sol;

        /// <summary>Spare bodies that had been used up by the last save; −1 if an older version made it.</summary>
        public int spent = -1;

        /// <summary>Whether it was night when the party began.</summary>
        public bool startNight;

        /// <summary>When the sun rose and set, in seconds of play.</summary>
        [AnySize] public List<float> dawns = [], dusks = [];

        /// <summary>True if the bot, which plays by itself for tests, has played this party.</summary>
        public bool bot;

        /// <summary>True for a favourite, which is never deleted.</summary>
        public bool fav;
        public List<Ev> events = [];

        /// <summary>Events are shared with the copy: once noted, they stay as they are.</summary>
        public Session Copy()
        {
            var copy = (Session)MemberwiseClone();
            (copy.dawns, copy.dusks, copy.events) = ([.. dawns], [.. dusks], [.. events]);
            return copy;
        }
    }

    /// <summary>The part of a party's save file that statistics need. Its fields are named as in that file.</summary>
    [Serializable]
    internal sealed class Brief
    {
        public World world = new();

        [Serializable]
        internal sealed class World
        {
            /// <summary>The party's sol.</summary>
            public int day;

            /// <summary>The party's <see cref="Session.id"/>, and its seconds of play at this save.</summary>
            public string statsId;
            [AnySize] public float statsTime;
        }
    }

    /// <summary>Something that happened in a party.</summary>
    [Serializable]
    public sealed class Ev
    {
        /// <summary>Name of the kind of event, such as "titan_lost_hero".</summary>
        public string id = "";

        /// <summary>Seconds of play at which it happened.</summary>
        [AnySize] public float t;
        public int sol;
        public bool night;

        /// <summary>Code of who did it; see <see cref="Who"/>.</summary>
        public string by = "";
    }
}
