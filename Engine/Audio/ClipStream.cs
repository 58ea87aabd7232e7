namespace Tarnwel.Engine;

/// <summary>
/// Streams a file for one voice. A worker on another thread keeps about the next three seconds in memory,
/// page by page. The audio thread never waits for it: a page that isn't there in time delays the sound's start, or
/// is silent. The file is opened when the voice needs its first frames.
/// </summary>
sealed class ClipStream(AudioClip clip) : IFrames, IThreadPoolWorkItem
{
    /// <summary>Frames of sound in a page.</summary>
    const int PAGE = 8192;

    /// <summary>Pages kept in memory.</summary>
    const int PAGES = 18;

    /// <summary>Stands in place of a page's number where there is no page.</summary>
    const int NONE = -1;

    sealed class Page
    {
        internal Vector2[]? Frames;

        /// <summary>Number of the page within the clip, from 0; NONE until all its frames are read.</summary>
        internal volatile int Number = NONE;
    }

    readonly Page[] pages = [.. Enumerable.Range(0, PAGES).Select(_ => new Page())];
    readonly int pageCount = (clip.Frames + PAGE - 1) / PAGE;

    /// <summary>Number of the page that is being played.</summary>
    volatile int current = NONE;
    volatile bool released;

    /// <summary>Calls for the worker that it hasn't answered yet.</summary>
    int calls;

    // Used only by the worker.
    SoundFile? file;
    float[] raw = [];

    /// <summary>Number of the page that follows in the file after the last one that was read.</summary>
    int nextInFile;

    public int Rate => clip.Rate;
    public int Frames => clip.Frames;

    public bool Prepare(int frame)
    {
        int number = Math.Clamp(frame, 0, Frames - 1) / PAGE;
        if (number != current)
        {
            current = number;
            Call();
        }
        // Nobody needs to wait for a file that can't be read: it stays silent.
        return Find(number) is not null || clip.State == ClipState.Failed;
    }

    public void Read(int from, Span<Vector2> into, bool loop)
    {
        Prepare(loop ? Maths.Repeat(from, Frames) : from);
        while (!into.IsEmpty)
        {
            int frame = loop ? Maths.Repeat(from, Frames) : from, count = 1;
            if (frame < 0) into[0] = Beyond(0, 1, -frame);
            else if (frame >= Frames) into[0] = Beyond(Frames - 1, Frames - 2, frame - Frames + 1);
            else
            {
                count = Math.Min(into.Length, Math.Min(PAGE - frame % PAGE, Frames - frame));
                if (Find(frame / PAGE) is { } page) page.Frames.AsSpan(frame % PAGE, count).CopyTo(into);
                else into[..count].Clear();
            }
            from += count;
            into = into[count..];
        }
    }

    public void Release()
    {
        released = true;
        if (current != NONE) Call();
    }

    /// <summary>
    /// A frame before the clip's start or after its end: the wave goes on in a straight line. Repeating the last frame instead
    /// would click where one piece of music follows another.
    /// </summary>
    Vector2 Beyond(int edge, int inner, int steps) =>
        At(edge) + (At(edge) - At(Math.Clamp(inner, 0, Frames - 1))) * Math.Min(steps, 2);

    Vector2 At(int frame) => Find(frame / PAGE)?.Frames![frame % PAGE] ?? default;

    Page? Find(int number)
    {
        foreach (var page in pages)
            if (page.Number == number) return page;
        return null;
    }

    /// <summary>Wakes the worker. Without a sound device nothing is urgent, so the caller does the reading itself.</summary>
    void Call()
    {
        if (Interlocked.Increment(ref calls) > 1) return;
        if (SoundDevice.IsOpen) ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        else Execute();
    }

    public void Execute()
    {
        for (int answered = Volatile.Read(ref calls); answered > 0; answered = Interlocked.Add(ref calls, -answered))
        {
            try
            {
                while (!released && clip.State != ClipState.Failed && ReadAhead()) { }
            }
            catch (Exception error)
            {
                clip.Fail(error);
            }
            if (released) file?.Dispose();
        }
    }

    /// <summary>
    /// Reads the next missing page; the clip's first pages follow its last one, for a loop. Returns false if none is missing.
    /// </summary>
    bool ReadAhead()
    {
        int first = current, reach = Math.Min(PAGES - 1, pageCount);
        for (int ahead = 0; ahead < reach; ahead++)
        {
            int number = (first + ahead) % pageCount;
            if (Find(number) is not null) continue;
            foreach (var page in pages)
                if (page.Number == NONE || Maths.Repeat(page.Number - first, pageCount) >= reach) return Fill(page, number);
        }
        return false;
    }

    bool Fill(Page page, int number)
    {
        page.Number = NONE;
        file ??= clip.Open();
        int channels = file.Channels, right = channels > 1 ? 1 : 0;
        if (raw.Length == 0) raw = new float[PAGE * channels];
        if (number != nextInFile) file.Seek(number * PAGE);
        nextInFile = number + 1;
        raw.AsSpan(file.Read(raw)).Clear();
        var frames = page.Frames ??= new Vector2[PAGE];
        for (int i = 0; i < PAGE; i++) frames[i] = new(raw[i * channels], raw[i * channels + right]);
        page.Number = number;
        return true;
    }
}
