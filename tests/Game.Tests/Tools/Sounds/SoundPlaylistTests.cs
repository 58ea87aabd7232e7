/*
 * Checks the sound playlist through its static API and through what it leaves on disk: the JSON
 * index and the numbered recordings in the folder beside it. xUnit builds a new instance of the
 * class for each test, so a Desk is made before the test body and disposed after it. Several tests
 * name ids and files outright, such as 1 and pl_1.wav, so they rely on starting with an empty list
 * whose numbering begins at 1.
 */
using Game.Tests.Input;
using Tarnwel;

namespace Game.Tests.Tools.Sounds;

public sealed class SoundPlaylistTests : IDisposable
{
    readonly Desk desk = new();

    static string Index => Path.Combine(GameConfig.Folder, "playlist.json");
    static string Recordings => Path.Combine(GameConfig.Folder, "playlist");

    public void Dispose() => desk.Dispose();

    /// <summary>
    /// The four samples over two channels make two frames; 1.5 and -1.5 lie outside the range -1 to
    /// 1 on purpose, to exercise clipping.
    /// </summary>
    static SoundPlaylist.Item Add(string name) =>
        SoundPlaylist.Add(new(name, [0.5f, 1.5f, -1.5f, 0], channels: 2, rate: 8000), name, src: "", SoundShape.Knobs.Neutral,
            loop: false, origin: "");

    [Fact]
    public void ARecordingIsKeptWithItsPeaksClipped()
    {
        var item = Add("шаг");
        const int HEADER = 44;
        byte[] file = File.ReadAllBytes(Path.Combine(Recordings, "pl_1.wav"));
        // Samples are read as interleaved 16-bit values, two bytes apart, straight after the
        // header.
        var samples = Enumerable.Range(0, 4).Select(i => (int)BitConverter.ToInt16(file, HEADER + 2 * i));
        Assert.Equal([16384, 32767, -32768, 0], samples);
        var clip = SoundPlaylist.Clip(item.id);
        Assert.Equal((2, 8000, 2), (clip.Channels, clip.Rate, clip.Frames));
        // The first item took id 1, so the saved counter must already point at 2.
        Assert.Contains("\"next\": 2", File.ReadAllText(Index));
    }

    /// <summary>The list was damaged, but the recordings that it named are still there.</summary>
    [Fact]
    public void ADamagedListIsSetAsideAndItsRecordingsStay()
    {
        Directory.CreateDirectory(Recordings);
        File.WriteAllText(Path.Combine(Recordings, "pl_7.wav"), "old");
        File.WriteAllText(Index, "{\"items\": [{");
        // With the index unreadable, the 7 can only come from the name pl_7.wav; numbering from 1
        // again would in time overwrite that recording.
        Assert.Equal(8, Add("новый").id);
        Assert.Equal("old", File.ReadAllText(Path.Combine(Recordings, "pl_7.wav")));
        Assert.Equal("{\"items\": [{", File.ReadAllText(Index + ".broken"));
    }

    [Fact]
    public void ACopyThatIsBeingPastedStaysWhileTheNextIsMadeOrItIsRemoved()
    {
        SoundPlaylist.Item Copy() => SoundPlaylist.AddTemp(
            new("a", [0.5f], channels: 1, rate: 8000), name: "a", src: "", SoundShape.Knobs.Neutral, loop: false, origin: "");
        int first = Copy().id;
        // Marks the first copy as being pasted, which is what must protect it from both the next
        // AddTemp and the explicit Remove below.
        SoundLive.SetPaste("ui_click#1", first);
        int second = Copy().id, third = Copy().id;
        SoundPlaylist.Remove(first);
        // The second copy had no such mark, so making the third dropped it along with its file.
        Assert.Equal([first, third], SoundPlaylist.Items.Select(i => i.id));
        Assert.True(File.Exists(Path.Combine(Recordings, $"pl_{first}.wav")) && !File.Exists(Path.Combine(Recordings, $"pl_{second}.wav")));
    }

    [Fact]
    public void SoundsAndCategoriesAreMovedAndRemoved()
    {
        foreach (string name in new[] { "a", "b", "c", "d" }) Add(name);
        int cat = SoundPlaylist.AddCategory("Шаги").id;
        // Each sound's name with the number of its category. The sounds' ids are 1 to 4.
        string Order() => string.Concat(SoundPlaylist.Items.Select(i => i.name + i.cat));

        // Placing a sound before itself must leave the order alone.
        SoundPlaylist.Move(4, cat: 0, beforeId: 4);
        Assert.Equal("a0b0c0d0", Order());
        SoundPlaylist.Move(4, cat: 0, beforeId: 2);
        Assert.Equal("a0d0b0c0", Order());
        // A beforeId of -1 puts the sound at the end.
        SoundPlaylist.Move(1, cat, beforeId: -1);
        Assert.Equal("d0b0c0a1", Order());
        SoundPlaylist.Move(2, cat, beforeId: -1);
        // Sounds of a removed category survive: a1 and b1 fall back to category 0 and keep their
        // places.
        SoundPlaylist.RemoveCategory(cat);
        Assert.Equal("d0c0a0b0", Order());

        SoundPlaylist.Clipboard = 1;
        SoundPlaylist.Remove(1);
        // Removing the sound that the clipboard refers to resets it to -1.
        Assert.Equal(-1, SoundPlaylist.Clipboard);
        Assert.False(File.Exists(Path.Combine(Recordings, "pl_1.wav")));
    }

    /// <summary>The settings window starts such copies, to try other screens. This one renamed a category and removed a sound.</summary>
    [Fact]
    public void TwoCopiesOfTheGameShareTheList()
    {
        foreach (string name in new[] { "a", "b" }) Add(name);
        int cat = SoundPlaylist.AddCategory("Шаги").id;
        var turned = SoundPlaylist.Find(1);
        SoundPlaylist.SetKnobs(1, SoundShape.Knobs.Neutral with { pitch = 7 });

        var other = Json.Read<SoundPlaylist.Store>(File.ReadAllText(Index));
        other.items.RemoveAt(1);
        // Takes id 3 and leaves next at 4, so this copy's own next sound has to get 4 and not
        // overwrite pl_3.wav.
        other.items.Add(new() { id = other.next++, name = "c", file = "pl_3.wav", temp = true });
        other.cats[0].name = "Прыжки";
        File.WriteAllText(Index, Json.Write(other));
        File.WriteAllText(Path.Combine(Recordings, "pl_3.wav"), "theirs");

        Assert.Equal(4, Add("d").id);
        // Infinity as the time lets any delayed save come due at once, so the index can be read
        // back.
        SoundPlaylist.Flush(double.PositiveInfinity);
        Assert.Equal("theirs", File.ReadAllText(Path.Combine(Recordings, "pl_3.wav")));
        var both = Json.Read<SoundPlaylist.Store>(File.ReadAllText(Index));
        Assert.Equal(["a", "c", "d"], both.items.Select(i => i.name));
        Assert.Equal((7, "Прыжки"), (both.items[0].knobs.pitch, both.cats.Single(c => c.id == cat).name));
        // Merging must update the list around the existing item, since code holding a reference to
        // it would otherwise change a stale object.
        Assert.Same(turned, SoundPlaylist.Find(1));
    }
}
