namespace Tarnwel;

/// <summary>What happened in each party, and when.</summary>
public static partial class GameStats
{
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
        public float time;
        public int sol;
        public bool startNight;

        /// <summary>When the sun rose and set, in seconds of play.</summary>
        public List<float> dawns = [], dusks = [];

        /// <summary>The bot played here.</summary>
        public bool bot;
        public bool fav;
        public List<Ev> events = [];
    }

    /// <summary>Something that happened.</summary>
    [Serializable]
    public sealed class Ev
    {
        public string id = "";
        public float t;
        public int sol;
        public bool night;

        /// <summary>The code of who did it.</summary>
        public string by = "";
    }

    [Unbuilt] public static IReadOnlyList<Session> Sessions => [];
    [Unbuilt] public static Session Current => null;
    [Unbuilt] public static string PartyId => "";
    [Unbuilt] public static float PlayTime => 0;

    [Unbuilt] public static void BeginNew() { }
    [Unbuilt] public static void Resume(string id, float time) { }
    [Unbuilt] public static void Tick(float dt, int sol) { }
    [Unbuilt] public static void Dawn() { }
    [Unbuilt] public static void Dusk() { }

    /// <summary>Notes that something happened; some things are noted only once.</summary>
    [Unbuilt] public static void Mark(string id, string by = null) { }

    /// <summary>Notes the first of these that hasn't happened yet.</summary>
    [Unbuilt] public static void MarkNext(params string[] ids) { }

    /// <summary>The code of somebody who did something, from a pilot or his gun down to a creature.</summary>
    [Unbuilt] public static string Who(Component who, bool titan = false, string gun = null) => "";

    [Unbuilt] public static void TrimAll() { }
    [Unbuilt] public static void Remove(Session s) { }
    [Unbuilt] public static void Remove(ICollection<Session> list) { }
    [Unbuilt] public static void SetFav(Session s, bool on) { }

    [Unbuilt] public static bool Has(Session s, string id) => false;

    /// <summary>How many spare bodies it cost.</summary>
    [Unbuilt] public static int Spent(Session s) => 0;
    [Unbuilt] public static bool Ended(Session s) => false;
    [Unbuilt] public static string Report(Session s) => "";

    /// <summary>Hours, minutes and seconds.</summary>
    [Unbuilt] public static string Hms(float seconds) => "";
}
