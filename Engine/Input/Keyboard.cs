namespace Tarnwel.Engine;

public sealed class Keyboard : InputDevice
{
    readonly ButtonControl[] keys;

    internal Keyboard(string name) : base(name) =>
        keys = [.. Enum.GetValues<Key>().Select(k => new ButtonControl(k.ToString(), this))];

    public static Keyboard? Current => null;
    public static IReadOnlyList<Keyboard> All => [];

    public ButtonControl this[Key key] => keys[(int)key];
    public override IReadOnlyList<ButtonControl> Buttons => keys;
    public bool AnyDown => false;

    /// <summary>For a virtual one: the keys held from the next input update on.</summary>
    public void Queue(params ReadOnlySpan<Key> held) { }
}
