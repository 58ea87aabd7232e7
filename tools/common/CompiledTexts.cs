using System.IO.Compression;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Runtime.CompilerServices;

namespace Tarnwel.Tools;

/// <summary>
/// The sources that this tool was compiled from. The compiler has put them into the program as it read them; somebody may have
/// saved newer ones since.
/// </summary>
static class CompiledTexts
{
    /// <summary>Marks a document's text in the symbols that the compiler writes.</summary>
    static readonly Guid Text = new("0E8A571B-6926-466E-B4AD-8AB04611F5FE");

    /// <summary>Reads the sources below some folders of the project. Each is named by its path from the project's root.</summary>
    public static Dictionary<string, string> Below(params string[] folders)
    {
        using var program = new PEReader(File.OpenRead(typeof(CompiledTexts).Assembly.Location));
        var place = program.ReadDebugDirectory().Single(e => e.Type == DebugDirectoryEntryType.EmbeddedPortablePdb);
        using var symbols = program.ReadEmbeddedPortablePdbDebugDirectoryData(place);
        var reader = symbols.GetMetadataReader();
        string root = Path.GetFullPath("../..", Path.GetDirectoryName(ThisFile())!);

        var texts = new Dictionary<string, string>();
        foreach (var document in reader.Documents)
        {
            string path = Path.GetRelativePath(root, reader.GetString(reader.GetDocument(document).Name));
            if (!folders.Any(folder => path.StartsWith(folder + "/")) || path.Contains("/obj/")) continue;
            var text = reader.GetCustomDebugInformation(document).Select(reader.GetCustomDebugInformation)
                .Single(i => reader.GetGuid(i.Kind) == Text);
            texts[path] = Read(reader.GetBlobBytes(text.Value));
        }
        return texts;
    }

    static string ThisFile([CallerFilePath] string path = "") => path;

    /// <summary>Reads a text after its first four bytes, which are 0 unless it is packed.</summary>
    static string Read(byte[] blob)
    {
        Stream text = new MemoryStream(blob, sizeof(int), blob.Length - sizeof(int));
        if (BitConverter.ToInt32(blob) != 0) text = new DeflateStream(text, CompressionMode.Decompress);
        using var reader = new StreamReader(text);
        return reader.ReadToEnd();
    }
}
