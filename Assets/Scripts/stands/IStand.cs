namespace Tarnwel;

/// <summary>A test stand that takes the world's place while it is open.</summary>
public interface IStand
{
    bool IsOpen { get; }
    void Open();
    void Close();
}
