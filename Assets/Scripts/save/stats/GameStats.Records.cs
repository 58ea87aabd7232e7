namespace Tarnwel;

public static partial class GameStats
{
    /// <summary>All that stats.json holds.</summary>
    [Serializable]
    public sealed class FileData
    {
        /// <summary>The party that was saved first last comes first.</summary>
        public List<Session> sessions = [];

        /// <summary>Ids of parties that were deleted last, the newest at the end: no copy of the game brings them back.</summary>
        public List<string> gone = [];
    }

    /// <summary>A party's record.</summary>
    [Serializable]
    public sealed class Session
    {
        /// <summary>The party's name, after which its files are called.</summary>
        public string id = "";

        /// <summary>By the clock on the wall.</summary>
        public string started = "", last = "";
        public string version = "";

        /// <summary>Seconds of play.</summary>
        [AnySize] public float time;
        public int sol;
        public bool startNight;

        /// <summary>When the sun rose and set, in seconds of play.</summary>
        [AnySize] public List<float> dawns = [], dusks = [];

        /// <summary>The bot played here.</summary>
        public bool bot;

        /// <summary>Never deleted.</summary>
        public bool fav;
        public List<Ev> events = [];
    }

    /// <summary>Something that happened.</summary>
    [Serializable]
    public sealed class Ev
    {
        public string id = "";
        [AnySize] public float t;
        public int sol;
        public bool night;

        /// <summary>The code of who did it.</summary>
        public string by = "";
    }
}
