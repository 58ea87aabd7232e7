namespace Tarnwel;

// Categories, and what stands where.
public static partial class SoundPlaylist
{
    /// <summary>Adds an empty category. Its column, −1, is chosen when the window shows it.</summary>
    public static Category AddCategory(string name)
    {
        TakeOthers();
        var made = new Category { id = Loaded.nextCat++, name = name, col = -1 };
        Cats.Add(made);
        Save();
        return made;
    }

    public static void RenameCategory(int id, string name) => Change(id, c => c.name = name);

    /// <summary>Folds a category, so that its sounds are hidden, or unfolds it.</summary>
    public static void ToggleCategory(int id) => Change(id, c => c.shut = !c.shut);

    static void Change(int id, Action<Category> how)
    {
        TakeOthers();
        if (FindCategory(id) is not { } category) return;
        how(category);
        Save();
    }

    /// <summary>Folds all categories, or unfolds them.</summary>
    public static void ShutAll(bool shut)
    {
        TakeOthers();
        foreach (var category in Cats) category.shut = shut;
        Save();
    }

    /// <summary>Removes a category. Its sounds stay in the playlist, without a category.</summary>
    public static void RemoveCategory(int id)
    {
        TakeOthers();
        if (FindCategory(id) is not { } category) return;
        foreach (var item in Items)
            if (item.cat == id) item.cat = 0;
        Cats.Remove(category);
        Save();
    }

    /// <summary>Puts a sound into a category, 0 for none: in front of another sound, or at the end.</summary>
    /// <param name="beforeId">Number of the other sound; −1 for the end.</param>
    public static void Move(int id, int cat, int beforeId)
    {
        TakeOthers();
        if (Find(id) is not { } item || id == beforeId) return;
        item.cat = cat;
        Move(Items, item, i => i.id == beforeId, i => i.cat == cat && !i.temp);
    }

    /// <summary>Puts a category into a column: in front of another category, or at the end.</summary>
    /// <param name="beforeId">Number of the other category; −1 for the end.</param>
    public static void MoveCategory(int id, int col, int beforeId)
    {
        TakeOthers();
        if (FindCategory(id) is not { } category || id == beforeId) return;
        category.col = col;
        Move(Cats, category, c => c.id == beforeId, c => c.col == col);
    }

    /// <summary>Moves a thing in front of the one that "before" finds, or else behind the last that "neighbour" finds.</summary>
    static void Move<T>(List<T> list, T thing, Predicate<T> before, Predicate<T> neighbour)
    {
        list.Remove(thing);
        int at = list.FindIndex(before);
        if (at < 0) at = list.FindLastIndex(neighbour) is >= 0 and var last ? last + 1 : list.Count;
        list.Insert(at, thing);
        Save();
    }
}
