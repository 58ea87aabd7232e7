namespace Tarnwel;

/// <summary>All music of the game, in packs, with what the developers have chosen for each pack and track.</summary>
public static partial class MusicLibrary
{
    public sealed class Track
    {
        /// <summary>Number of rounds that a loop is played: usually, and at most.</summary>
        public const int DefaultRounds = 3, MaxRounds = 8;

        public string Key, Title;

        /// <summary>
        /// Names of the track's clips. Single: the full version, which ends by itself. Intro and Loop are empty when there is
        /// none.
        /// </summary>
        public string Single, Intro = "", Loop = "";

        /// <summary>Whether the full version follows the loop's rounds; otherwise the last round fades out.</summary>
        public bool EndsWithSingle;

        /// <summary>Whether the track is in the queue while its pack is switched on.</summary>
        public bool On = true;

        /// <summary>Number of rounds that the loop is played; with 0 only the full version is heard.</summary>
        public int Rounds = DefaultRounds;

        /// <summary>−1 disliked, 1 liked. Only a note: it doesn't change what is played.</summary>
        public int Mark;
        public Pack Pack;

        /// <summary>Whether the track is in the queue now: both it and its pack are switched on.</summary>
        public bool Active => On && (Pack == null || Pack.On);
        public bool HasLoop => !string.IsNullOrEmpty(Loop);
        /// <summary>Whether the loop is to be played if the track has one, which <see cref="HasLoop"/> tells.</summary>
        public bool Loops { get => Rounds > 0; set => Rounds = value ? DefaultRounds : 0; }

        public string PathOf(string stem) => string.IsNullOrEmpty(stem) ? null : $"Music/{Pack.Id}/{stem}";
    }

    public sealed class Pack
    {
        /// <summary>Key of the pack, and name of the folder with its clips and its cover.</summary>
        public string Id;
        public string Name, Author, Description;
        public bool On = true;
        public Track[] Tracks;
    }

    [Lasting(Because.SETTING)] public static readonly Pack[] Packs = MusicData.Packs();

    /// <summary>A track's place in this list is its number everywhere.</summary>
    [Lasting(Because.SETTING)] public static readonly List<Track> All = Gather();

    [Lasting(Because.SETTING)] public static bool Shuffle = true;

    public static bool TrackOn(int i) => i >= 0 && i < All.Count && All[i].Active;

    static List<Track> Gather()
    {
        foreach (var pack in Packs)
            foreach (var track in pack.Tracks) track.Pack = pack;
        return [.. Packs.SelectMany(pack => pack.Tracks)];
    }
}
