using System.Globalization;

namespace Tarnwel;

public sealed partial class SoundForge
{
    /// <summary>The marks of all variants by their keys: the sound's id, "#", and the variant's number.</summary>
    public sealed class MarkTable
    {
        readonly Dictionary<string, string> map = [];

        /// <summary>What WantTop returns, by the sound's id.</summary>
        readonly Dictionary<string, int> wantTops = [];

        /// <summary>Number of changes so far, and that for which wantTops was worked out.</summary>
        int version, topsVersion = -1;

        /// <summary>The mark of a key; null if it has none. Setting null removes the mark.</summary>
        public string this[string key]
        {
            get => map.GetValueOrDefault(key);
            set
            {
                if (value == null) map.Remove(key);
                else map[key] = value;
                version++;
            }
        }

        public bool Remove(string key)
        {
            bool removed = map.Remove(key);
            if (removed) version++;
            return removed;
        }

        public int CountOf(Func<string, bool> state) => map.Count(m => state(m.Value));

        /// <summary>The highest number among those variants of a sound that somebody has asked for; 0 for none.</summary>
        public int WantTop(string id)
        {
            if (topsVersion != version) FindTops();
            return wantTops.GetValueOrDefault(id);
        }

        void FindTops()
        {
            topsVersion = version;
            wantTops.Clear();
            foreach (var (key, state) in map)
            {
                int at = key.LastIndexOf('#');
                if (!IsWant(state) || at < 1) continue;
                if (!int.TryParse(key.AsSpan(at + 1), CultureInfo.InvariantCulture, out int variant)) continue;
                wantTops[key[..at]] = Math.Max(variant, wantTops.GetValueOrDefault(key[..at]));
            }
        }
    }
}
