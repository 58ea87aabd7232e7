using System.Text;
using System.Text.RegularExpressions;

namespace Tarnwel;

// Descriptions: shortened to the room that there is, with links that can be clicked.
public static partial class MusicBoard
{
    const string LINK_HEX = "4fc3ff";

    /// <summary>Most characters dropped so that a shortened text ends with a whole word.</summary>
    const int MOST_DROPPED = 24;

    /// <summary>A link: its first character in the plain text, the one after its last, and its address.</summary>
    internal readonly record struct Link(int Start, int End, string Address);

    [GeneratedRegex(@"https?://\S+")] private static partial Regex Url { get; }

    /// <summary>Colours the addresses in a text and lists them. What ends the sentence doesn't belong to an address.</summary>
    /// <param name="whole">The text that "plain" is the beginning of. A link that is cut short there still opens its page.</param>
    internal static string Linkify(string plain, List<Link> links = null, string whole = null)
    {
        static string AddressIn(Match match) => match.Value.TrimEnd('.', ',', ';', ')', '!', '?', '…');

        var text = new StringBuilder();
        int done = 0;
        foreach (Match match in Url.Matches(plain))
        {
            string address = AddressIn(match);
            text.Append(plain, done, match.Index - done).Append($"<color=#{LINK_HEX}>{address}</color>");
            done = match.Index + address.Length;
            links?.Add(new(match.Index, done, whole == null ? address : AddressIn(Url.Match(whole, match.Index))));
        }
        return text.Append(plain, done, plain.Length - done).ToString();
    }

    /// <summary>Returns the longest beginning of a text that fits into a height, in a label's font.</summary>
    internal static string Fit(Label look, string plain, float width, float height, out bool cut)
    {
        bool Fits(string text) => look.HeightOf(Linkify(text), width) <= height + 1;
        string Begin(int length) => plain[..length].TrimEnd() + " …";

        cut = !Fits(plain);
        if (!cut) return plain;
        int low = 0, high = plain.Length;
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (Fits(Begin(middle))) low = middle;
            else high = middle - 1;
        }
        int space = low > 0 ? plain.LastIndexOfAny([' ', '\n'], low - 1) : -1;
        return Begin(space > 0 && space >= low - MOST_DROPPED ? space : low);
    }
}
