namespace Tarnwel;

/// <summary>Where each frame of a sheet has ink (visible pixels), as measured when the sheets were made.</summary>
public static class InkTable
{
    /// <summary>
    /// Reads the table: for each frame's name a box in texels from the frame's lower left corner, empty for a frame without ink. Of
    /// a damaged file, the part before the damage is used.
    /// </summary>
    public static Dictionary<string, RectInt> Read(byte[] file)
    {
        var table = new Dictionary<string, RectInt>();
        try
        {
            using var from = new BinaryReader(new MemoryStream(file));
            for (int toRead = from.ReadInt32(); toRead > 0; toRead--)
            {
                string name = from.ReadString();
                int bottom = from.ReadInt16(), top = from.ReadInt16(), first = from.ReadInt16(), last = from.ReadInt16();
                table[name] = bottom < 0 || last < 0 ? default : new(first, bottom, last - first + 1, top - bottom + 1);
            }
        }
        catch (Exception e) when (e is IOException or FormatException)
        {
            Log.Warn("Листы: таблица границ рисунков повреждена — " + e.Message);
        }
        return table;
    }
}
