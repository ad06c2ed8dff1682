/*
 * Supplies the picture that is shown when a file cannot be read, by passing built-in SVG text
 * through the same SvgReader as real files.
 */
using System.Text;

namespace Engine;

/// <summary>What a child sees where a picture is missing: a smiling parcel.</summary>
static class StandIn
{
    /// <summary>
    /// Read once when the class is first used, then shared by every missing picture; the viewBox
    /// puts 0/0 in its middle.
    /// </summary>
    public static SvgFile File { get; } = SvgReader.Read(new MemoryStream(Encoding.UTF8.GetBytes("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="-80 -80 160 160">
          <rect x="-70" y="-62" width="140" height="130" rx="22" fill="#E7B477"/>
          <path d="M-70 -18V-40Q-70 -62 -48 -62H48Q70 -62 70 -40V-18Z" fill="#F6D09A"/>
          <rect x="-14" y="-62" width="28" height="44" fill="#F98669"/>
          <circle cx="-26" cy="12" r="8" fill="#46548A"/>
          <circle cx="26" cy="12" r="8" fill="#46548A"/>
          <path d="M-16 30Q0 46 16 30" fill="none" stroke="#46548A" stroke-width="8" stroke-linecap="round"/>
        </svg>
        """)), "stand-in");
}
