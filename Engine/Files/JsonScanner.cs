using System.Globalization;
using System.Text;

namespace Tarnwel.Engine;

/// <summary>Walks through a JSON text: brackets, keys, texts, numbers.</summary>
sealed class JsonScanner(string text)
{
    /// <summary>
    /// Maximum depth of nesting. Deeper texts are refused: they may come from another player, and would overflow the stack.
    /// </summary>
    internal const int MAX_DEPTH = 100;

    const char END = '\0';

    /// <summary>Index of the next character.</summary>
    int at;

    /// <summary>Number of brackets that are open.</summary>
    int depth;

    /// <summary>NaN and the infinities are numbers here.</summary>
    public bool AtNumber => Peek() is (>= '0' and <= '9') or '-' or 'N' or 'I';

    /// <summary>Skips blanks, and returns the character after them, which stays the next one; END after the last.</summary>
    public char Peek()
    {
        while (at < text.Length && text[at] is ' ' or '\n' or '\r' or '\t' or '\uFEFF') at++;
        return at < text.Length ? text[at] : END;
    }

    /// <summary>Throws if anything but blanks is left of the text.</summary>
    public void End()
    {
        Peek();
        if (at < text.Length) throw Expected("the end");
    }

    /// <summary>Enters a bracket; returns true, for the first turn of <see cref="More"/>.</summary>
    public bool Open(char bracket)
    {
        Take(bracket);
        if (++depth > MAX_DEPTH) throw Expected("less depth");
        return true;
    }

    /// <summary>Steps to the next thing in the bracket, past the comma; false after stepping out of the bracket.</summary>
    /// <param name="closing">The closing bracket.</param>
    public bool More(char closing, ref bool first)
    {
        if (Peek() == closing)
        {
            at++;
            depth--;
            return false;
        }
        if (!first) Take(',');
        first = false;
        return true;
    }

    public ReadOnlySpan<char> Key()
    {
        var key = Quoted(out bool escaped);
        Take(':');
        return escaped ? Unescape(key) : key;
    }

    public string Text()
    {
        var quoted = Quoted(out bool escaped);
        return escaped ? Unescape(quoted) : quoted.ToString();
    }

    public double Number()
    {
        int start = at;
        if (double.TryParse(Word(), NumberStyles.Float, CultureInfo.InvariantCulture, out double number)) return number;
        at = start;
        throw Expected("a number");
    }

    /// <summary>Reads a number, or a word such as true.</summary>
    public ReadOnlySpan<char> Word()
    {
        Peek();
        int start = at;
        while (at < text.Length && (char.IsAsciiLetterOrDigit(text[at]) || text[at] is '.' or '-' or '+')) at++;
        return at > start ? text.AsSpan(start, at - start) : throw Expected("a value");
    }

    public void Skip()
    {
        switch (Peek())
        {
            case '"':
                Quoted(out _);
                break;
            case '{':
                for (bool first = Open('{'); More('}', ref first);)
                {
                    Key();
                    Skip();
                }
                break;
            case '[':
                for (bool first = Open('['); More(']', ref first);) Skip();
                break;
            default:
                if (AtNumber) Number();
                else Truth();
                break;
        }
    }

    /// <summary>Reads true, false or null.</summary>
    public bool? Truth()
    {
        int start = at;
        switch (Word())
        {
            case "true": return true;
            case "false": return false;
            case "null": return null;
        }
        at = start;
        throw Expected("a value");
    }

    void Take(char c)
    {
        if (Peek() != c) throw Expected($"'{c}'");
        at++;
    }

    /// <summary>Reads the text between two quotes, with its escapes as they are written.</summary>
    ReadOnlySpan<char> Quoted(out bool escaped)
    {
        Take('"');
        int start = at;
        escaped = false;
        for (; at < text.Length; at++)
        {
            if (text[at] == '"') return text.AsSpan(start, at++ - start);
            if (text[at] != '\\') continue;
            escaped = true;
            at++;
        }
        throw Expected("a closing quote");
    }

    string Unescape(ReadOnlySpan<char> written)
    {
        var plain = new StringBuilder(written.Length);
        for (int i = 0; i < written.Length; i++)
        {
            if (written[i] != '\\')
            {
                plain.Append(written[i]);
                continue;
            }
            char mark = written[++i];
            plain.Append(mark switch
            {
                'n' => '\n',
                'r' => '\r',
                't' => '\t',
                'b' => '\b',
                'f' => '\f',
                'u' => Code(written, ref i),
                '"' or '\\' or '/' => mark,
                _ => throw Expected("a known escape"),
            });
        }
        return plain.ToString();
    }

    char Code(ReadOnlySpan<char> written, ref int i)
    {
        var digits = written[(i + 1)..Math.Min(i + 5, written.Length)];
        if (digits.Length < 4 || !ushort.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out ushort code))
            throw Expected("four hexadecimal digits");
        i += 4;
        return (char)code;
    }

    /// <summary>An error that says what was expected at the present place.</summary>
    public FormatException Expected(string wanted)
    {
        int line = 1;
        for (int i = 0; i < at && i < text.Length; i++)
            if (text[i] == '\n') line++;
        return new FormatException($"JSON, line {line}: {wanted} expected");
    }
}
