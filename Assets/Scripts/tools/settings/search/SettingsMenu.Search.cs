namespace Tarnwel;

// The search: from two typed letters on, all rows whose title or hint holds them replace the page.
public sealed partial class SettingsMenu
{
    const int SEARCH_MIN = 2;

    string query = "";

    /// <summary>True while a page is shown in place of what the query found. The query stays in its box meanwhile.</summary>
    bool parked;

    public bool Searching => !parked && query.AsSpan().Trim().Length >= SEARCH_MIN;

    public void OnQuery(string text)
    {
        bool was = Searching;
        (query, parked) = (text ?? "", false);
        if (was && Searching) ShowSearch();
        else if (was || Searching) Rebuild();
    }

    /// <summary>Does the first search's slow work beforehand, a part in each frame.</summary>
    void PrepareSearch()
    {
        if (!Gathered) Gather();
        else if (!rehearsed) Rehearse();
        else if (rehearsal != null) EndRehearsal();
    }

    public void ClearSearch()
    {
        searchBox.Text = "";
        FocusSearch();
    }

    void FocusSearch()
    {
        searchBox.Focus();
        searchBox.SelectAll();
    }

    /// <summary>Puts the search away because another page was chosen. The query stays in its box.</summary>
    public void LeaveSearch()
    {
        (jumpName, jumpField) = (null, null);
        if (Searching) ParkSearch();
    }

    void ParkSearch()
    {
        parked = true;
        UiEvents.Selected = null;
    }

    public void SearchTick()
    {
        FlashTick();
        if (!IsOpen || !searchBox.Lives()) return;
        PrepareSearch();
        ListMore();
        if (searchHint.FontSize != SearchFont || !Maths.Near(searchHint.PixelsPerUnit, searchPpu)) DressSearch();
        if (parked && searchBox.Focused)
        {
            parked = false;
            if (Searching) Rebuild();
        }
        if (Keyboard.Current is { } keyboard) SearchKeys(keyboard);
    }

    void SearchKeys(Keyboard keyboard)
    {
        if (keyboard.Ctrl && keyboard[Key.F].Down) FocusSearch();
        else if (keyboard[Key.Escape].Down && searchBox.Focused)
        {
            // Otherwise this press would also close the window.
            GameInput.EatEscape();
            if (searchBox.Text != "") ClearSearch();
            else searchBox.Unfocus();
        }
    }
}
