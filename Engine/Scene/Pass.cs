namespace Tarnwel.Engine;

/// <summary>
/// Calls one kind of callback on all running components that have it, by order and then by creation. A component that stops
/// running during a pass is no longer called in it; one that starts joins the next pass.
/// </summary>
sealed class Pass
{
    public static readonly Pass Early = new(Callbacks.Early, static c => c.OnEarly());
    public static readonly Pass Frame = new(Callbacks.Frame, static c => c.OnFrame());
    public static readonly Pass Late = new(Callbacks.Late, static c => c.OnLate());
    public static readonly Pass Overlay = new(Callbacks.Overlay, static c => c.OnOverlay());
    public static readonly Pass Quit = new(Callbacks.Quit, static c => c.OnQuit());
    public static readonly Pass FocusGained = new(Callbacks.Focus, static c => c.OnFocus(focused: true));
    public static readonly Pass FocusLost = new(Callbacks.Focus, static c => c.OnFocus(focused: false));

    /// <summary>Calls <see cref="Component.OnBegin"/>: each component is called once and then leaves the list.</summary>
    public static readonly Pass Begin = new(Callbacks.Begin, static c => { c.begun = true; c.OnBegin(); });

    public static readonly Pass[] All = [Begin, Early, Frame, Late, Overlay, Quit, FocusGained, FocusLost];

    /// <summary>Number of the latest pass, counted from the start of the program.</summary>
    public static int LatestNumber { get; private set; }

    /// <summary>Number of bits that passes have taken so far.</summary>
    static int bits;

    /// <summary>This pass's bit in <see cref="Component.listed"/>.</summary>
    readonly int bit = 1 << bits++;
    readonly Action<Component> call;

    /// <summary>Components that this pass calls, in their order, and those that it takes in when it runs next.</summary>
    readonly List<Component> members = [], joining = [];

    public readonly Callbacks Callback;

    Pass(Callbacks callback, Action<Component> call)
    {
        Callback = callback;
        this.call = call;
    }

    public void Join(Component component)
    {
        if ((component.listed & bit) != 0 || (this == Begin && component.begun)) return;
        component.listed |= bit;
        joining.Add(component);
    }

    /// <summary>Calls <see cref="Component.OnBegin"/> where it is due, then everyone in this pass.</summary>
    public void Run()
    {
        Begin.RunUntilEmpty();
        Call();
    }

    /// <summary>
    /// Runs this pass until nobody is left to call. Components that are created meanwhile are called right away.
    /// </summary>
    public void RunUntilEmpty()
    {
        while (joining.Count + members.Count > 0)
        {
            Call();
            members.RemoveAll(static m => m.begun);
        }
    }

    /// <summary>
    /// Calls everyone, but no <see cref="Component.OnBegin"/>: for what also happens in frames that run no scripts.
    /// </summary>
    public void Call()
    {
        TakeIn();
        var now = ++LatestNumber;
        var kept = 0;
        for (var i = 0; i < members.Count; i++)
        {
            var member = members[i];
            if (!member.shown)
            {
                member.listed &= ~bit;
                continue;
            }
            if (kept != i) members[kept] = member;
            kept++;
            if (member.since >= now) continue;
            if (Counters.MeasuresScripts) CallTimed(member);
            else member.Call(call);
        }
        members.RemoveRange(kept, members.Count - kept);
    }

    /// <summary>
    /// Removes components that no longer run. A pass that is seldom called would otherwise keep whole scenes in memory.
    /// </summary>
    public void Prune()
    {
        members.RemoveAll(Leaves);
        joining.RemoveAll(Leaves);
    }

    /// <summary>Whether a component no longer runs. It is then told that it isn't listed any more.</summary>
    bool Leaves(Component member)
    {
        if (!member.shown) member.listed &= ~bit;
        return !member.shown;
    }

    void CallTimed(Component member)
    {
        var type = member.kind.Type;
        ref var marker = ref member.kind.Markers[Array.IndexOf(member.kind.Passes, this)];
        marker ??= Counters.MarkerOf($"{type.Assembly.GetName().Name}!::{type.Name}.On{Callback}() [Invoke]");
        var from = Time.Ticks;
        member.Call(call);
        marker.Add(Time.Ticks - from);
    }

    /// <summary>Merges the components that joined since the last pass into the sorted list, from its end.</summary>
    void TakeIn()
    {
        if (joining.Count == 0) return;
        joining.Sort(earlierFirst);
        var from = members.Count - 1;
        members.AddRange(joining);
        var to = members.Count - 1;
        for (var next = joining.Count - 1; next >= 0; to--)
            members[to] = from >= 0 && Compare(members[from], joining[next]) > 0 ? members[from--] : joining[next--];
        joining.Clear();
    }

    static readonly Comparison<Component> earlierFirst = Compare;

    static int Compare(Component a, Component b) =>
        a.kind.Order != b.kind.Order ? a.kind.Order.CompareTo(b.kind.Order) : a.id.CompareTo(b.id);
}
