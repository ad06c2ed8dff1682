/// <summary>What lies in bags and parcels. From the sword on nothing may fly.</summary>
public enum Items
{
    Glasses, Newspaper, Camera, AlarmClock, Costume, Passports, Flashlight, Thongs, Dress, Hat, Shoes, Necklace, Handbag,
    Towel, Binoculars, Laptop, Umbrella, Bear, SwimmingSuit, Circle, Panama, Ball, Phone, Markers, Ship, Notebook, Bucket,
    Shovel, Dinosaur, Earplugs, Shorts, Car, Sword, Pistol, Aids, Dynamite, Alcohol, Lizard, Parrot,
}
