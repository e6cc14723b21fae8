<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" tiledversion="1.10.2" name="excursion" tilewidth="180" tileheight="178" spacing="2" tilecount="8" columns="4">
 <tileoffset x="-2" y="16"/>
 <image source="excursion_tiles.png" width="726" height="358"/>
 <tile id="0" type="grass">
  <properties>
   <property name="Collision" type="int" value="0"/>
  </properties>
 </tile>
 <tile id="1" type="meadow">
  <properties>
   <property name="Collision" type="int" value="0"/>
  </properties>
 </tile>
 <tile id="2" type="road">
  <properties>
   <property name="Collision" type="int" value="0"/>
  </properties>
 </tile>
 <tile id="3" type="bridge">
  <properties>
   <property name="Collision" type="int" value="0"/>
  </properties>
 </tile>
 <tile id="4" type="forest">
  <properties>
   <property name="Collision" type="int" value="1"/>
  </properties>
 </tile>
 <tile id="5" type="mountain">
  <properties>
   <property name="Collision" type="int" value="1"/>
  </properties>
 </tile>
 <tile id="6" type="water">
  <properties>
   <property name="Collision" type="int" value="1"/>
  </properties>
 </tile>
 <tile id="7" type="ruins">
  <properties>
   <property name="Collision" type="int" value="1"/>
  </properties>
 </tile>
</tileset>
